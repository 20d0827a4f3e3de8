// Reports mistakes in all layouts, effects, figures, vector animations and the theme, in Resources and among
// the files made by the build. The engine's own readers find the mistakes, such as engine/LayoutReader.cpp.
#include "Check.h"
#include "core/Files.h"
#include "core/Log.h"
#include "engine/Layout.h"
#include "Rules.h"
#include <filesystem>

namespace fs = std::filesystem;

void checkLayouts(Check& check) {
    const std::string resources = check.project() + "/Resources",
                      art = check.project() + "/build/art/Resources";
    Files.searchPaths = {resources + "/Interface", resources, art + "/Interface", art};
    Log.toConsole = false; // the log would repeat the problems that are reported below
    for (const std::string& root : {resources, art})
        for (const char* kind : {"Interface", "Effect", "VectorAnimation", "Skeleton"}) {
            const fs::path folder = fs::path(root) / kind;
            if (!fs::exists(folder)) continue;
            for (const auto& entry : fs::recursive_directory_iterator(folder)) {
                if (entry.path().extension() != ".json" || entry.path().filename() == "words.json") continue;
                const std::string file = entry.path().lexically_relative(check.project());
                const fs::path searched = kind == std::string("Interface") ? folder : fs::path(root);
                const std::string name = Check::withoutExtension(entry.path().lexically_relative(searched));
                for (const LayoutProblem& problem : checkLayout(name))
                    if (problem.isWarning)
                        check.warning(file, problem.line, problem.column, problem.text);
                    else if (problem.missingFile.empty() || isComplete(problem.missingFile))
                        check.error(file, problem.line, problem.column, problem.text);
                    else
                        check.missing(file, problem.missingFile);
            }
        }
}
