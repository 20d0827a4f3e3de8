// The command `artc ART OUT` makes the pictures, figures, effects and sounds that the game loads, in
// OUT/Resources, from their sources in the folder ART. It repeats only the work for changed sources.
//   ART/**/*.svg      pictures. Those of a folder are packed together into a sheet (a texture atlas); all
//                     folders in Font share one sheet.
//   ART/**/draw.*     recipes: executable scripts that write more sources, which are SVG files or files to
//                     copy. A recipe gets the folder to write into as its argument. The results are treated
//                     as if they were in the recipe's own folder. A recipe runs again when a file changes in
//                     its folder or in a folder of ART that its uses.txt names, or when it imports a changed
//                     Python file from ART.
//   ART/Sound/*.json  descriptions of sounds; their instruments are in ART/Sound/instruments
#include "Pack.h"
#include "synth/Recipe.h"
#include <algorithm>
#include <atomic>
#include <fcntl.h>
#include <fstream>
#include <iostream>
#include <map>
#include <mutex>
#include <nlohmann/json.hpp>
#include <set>
#include <sys/file.h>
#include <thread>

namespace fs = std::filesystem;

namespace {
const std::string Version = "4";      // change it to draw everything again
const std::string SheetVersion = "9"; // change it to pack all sheets again

struct ArtBuild {
    fs::path art, out;
    // The Python files directly in `art`, which the drawing scripts can import: their contents by module
    // name.
    std::map<std::string, std::string> shared;
    // The files and sheets made so far: for each name a hash of its sources, to notice when they change.
    nlohmann::json sourceHashes;
    std::map<std::string, std::vector<Source>> sheets;
    std::set<std::string> resultsWithSource; // names of the files and sheets whose sources still exist
    std::mutex lock;
    std::atomic<int> failures = 0, made = 0;

    void fail(const fs::path& file, const std::string& why) {
        std::lock_guard guard(lock);
        std::cerr << file.string() << ": error: " << why << '\n';
        failures++;
    }
    bool isUpToDate(const std::string& result, const std::string& hash) {
        std::lock_guard guard(lock);
        resultsWithSource.insert(result);
        return sourceHashes.value(result, "") == hash;
    }
    void setUpToDate(const std::string& result, const std::string& hash) {
        std::lock_guard guard(lock);
        sourceHashes[result] = hash;
        made++;
    }
};

std::vector<fs::path> filesIn(const fs::path& folder) {
    std::vector<fs::path> files;
    if (!fs::exists(folder)) return files;
    for (const auto& entry : fs::recursive_directory_iterator(folder))
        if (entry.is_regular_file() && entry.path().extension() != ".pyc") files.push_back(entry.path());
    std::sort(files.begin(), files.end());
    return files;
}

std::string readAll(const fs::path& file) {
    std::ostringstream text;
    text << std::ifstream(file, std::ios::binary).rdbuf();
    return text.str();
}

bool isRecipe(const fs::path& file) {
    return file.stem() == "draw" &&
           (fs::status(file).permissions() & fs::perms::owner_exec) != fs::perms::none;
}

// Appends the shared Python files that the scripts in `text` import, directly or indirectly.
void addImports(std::string& text, std::map<std::string, std::string> shared) {
    for (auto it = shared.begin(); it != shared.end();) {
        if (text.find("\nfrom " + it->first + " import") == std::string::npos) {
            ++it;
            continue;
        }
        text += it->second;
        shared.erase(it);
        it = shared.begin();
    }
}

// Returns the folder, in OUT/made, for the files that a recipe (a drawing script) writes. Each run replaces
// this whole folder. So these folders are not nested, even where the recipes' own folders are.
fs::path resultFolder(const ArtBuild& build, const fs::path& recipe) {
    std::string name = fs::relative(recipe.parent_path(), build.art).string();
    std::replace(name.begin(), name.end(), '/', '-');
    return build.out / "made" / name;
}

std::string quoted(const fs::path& path) { // quotes the path for a shell command
    std::string text = "'";
    for (const char letter : fs::absolute(path).string()) letter == '\'' ? text += "'\\''" : text += letter;
    return text + "'";
}

// Runs a drawing script if one of its sources has changed. Replaces its earlier results only if it succeeds.
void runRecipe(ArtBuild& build, const fs::path& recipe) {
    const fs::path made = resultFolder(build, recipe), fresh = made.string() + ".new",
                   place = fs::relative(recipe.parent_path(), build.art), into = fresh / place;
    std::string everything = Version;
    std::vector<fs::path> folders{recipe.parent_path()};
    std::istringstream uses(readAll(recipe.parent_path() / "uses.txt"));
    for (std::string used; uses >> used;) folders.push_back(build.art / used);
    for (const fs::path& from : folders)
        for (const fs::path& file : filesIn(from)) everything += file.string() + '\n' + readAll(file);
    addImports(everything, build.shared);
    std::string result = "made " + made.filename().string(), hash = digest(everything);
    if (build.isUpToDate(result, hash) && fs::exists(made / place)) return;
    fs::remove_all(fresh);
    fs::create_directories(into);
    if (std::system((quoted(recipe) + ' ' + quoted(into)).c_str())) {
        fs::remove_all(fresh);
        return build.fail(recipe, "the recipe ended with an error");
    }
    fs::remove_all(made);
    fs::rename(fresh, made);
    build.setUpToDate(result, hash);
}

void collect(ArtBuild& build, const fs::path& root, bool copiesOthers) {
    for (const fs::path& file : filesIn(root)) {
        fs::path name = fs::relative(file, root);
        if (file.extension() == ".svg") {
            std::string sheet = name.parent_path().string();
            std::replace(sheet.begin(), sheet.end(), '/', '-');
            if (sheet.starts_with("Font-")) sheet = "Font"; // small pictures that are often shown together
            try {
                build.sheets[sheet].push_back(readSource((name.parent_path() / name.stem()).string(), file));
            } catch (const std::exception& problem) {
                build.fail(file, problem.what());
            }
        } else if (copiesOthers) {
            std::string hash = digest(readAll(file));
            if (build.isUpToDate(name.string(), hash)) continue;
            fs::create_directories((build.out / "Resources" / name).parent_path());
            fs::copy_file(file, build.out / "Resources" / name, fs::copy_options::overwrite_existing);
            build.setUpToDate(name.string(), hash);
        }
    }
}

// Calls `each` with the numbers from 0 to count - 1, on several threads.
template <class F>
void inParallel(std::size_t count, const F& each) {
    std::atomic<std::size_t> next = 0;
    std::vector<std::jthread> helpers;
    for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency() / 2); i++)
        helpers.emplace_back([&] {
            for (std::size_t n = next++; n < count; n = next++) each(n);
        });
}

void makeSheets(ArtBuild& build) {
    struct Task {
        std::string sheet, hash;
        std::vector<Source>* sources;
    };
    std::vector<Task> tasks;
    std::vector<const Source*> drawings;
    for (auto& [sheet, sources] : build.sheets) {
        std::string everything = Version + "/" + SheetVersion;
        for (const Source& source : sources) everything += source.name + source.hash;
        std::string hash = digest(everything);
        if (build.isUpToDate("sheet " + sheet, hash) &&
            fs::exists(build.out / "Resources/Sheets" / (sheet + ".json")))
            continue;
        tasks.push_back({sheet, hash, &sources});
        for (const Source& source : sources) drawings.push_back(&source);
    }
    std::set<std::string> bad;
    inParallel(drawings.size(), [&](std::size_t i) {
        try {
            drawCached(*drawings[i], build.out / "cache");
        } catch (const std::exception& problem) {
            build.fail(drawings[i]->file, problem.what());
            std::lock_guard guard(build.lock);
            bad.insert(drawings[i]->name);
        }
    });
    inParallel(tasks.size(), [&](std::size_t i) {
        Task& task = tasks[i];
        auto broken =
            std::erase_if(*task.sources, [&](const Source& source) { return bad.contains(source.name); });
        try {
            packSheet(task.sheet, *task.sources, build.out / "cache", build.out / "Resources");
            if (!broken) build.setUpToDate("sheet " + task.sheet, task.hash);
        } catch (const std::exception& problem) {
            build.fail("sheet " + task.sheet, problem.what());
        }
    });
}

void makeSounds(ArtBuild& build) {
    const fs::path instruments = build.art / "Sound/instruments", into = build.out / "Resources/Sound";
    std::string shared = SynthVersion;
    for (const fs::path& file : filesIn(instruments)) shared += file.string() + '\n' + readAll(file);
    struct Task {
        fs::path recipe;
        std::string result, text;
        int take;
    };
    std::vector<Task> tasks;
    for (const fs::path& recipe : filesIn(build.art / "Sound")) {
        if (recipe.parent_path().filename() != "Sound" || recipe.extension() != ".json") continue;
        int takes = 1;
        try {
            takes = takesOf(recipe);
        } catch (const std::exception&) { // makeSound() reports the mistake below
        }
        for (int take = 1; take <= takes; ++take) {
            const std::string number = take > 1 ? "_" + std::to_string(take) : "";
            Task task{recipe, "Sound/" + recipe.stem().string() + number + ".ogg", readAll(recipe), take};
            if (!build.isUpToDate(task.result, digest(shared + task.text)) ||
                !fs::exists(build.out / "Resources" / task.result))
                tasks.push_back(task);
        }
    }
    // Begins with the music, because it takes longest. Its recipes are the longest texts, so it comes first
    // when sorted by length.
    std::sort(tasks.begin(), tasks.end(), [](auto& a, auto& b) { return a.text.size() > b.text.size(); });
    fs::create_directories(into);
    inParallel(tasks.size(), [&](std::size_t i) {
        try {
            writeOgg(makeSound(tasks[i].recipe, instruments, tasks[i].take),
                     build.out / "Resources" / tasks[i].result);
            build.setUpToDate(tasks[i].result, digest(shared + tasks[i].text));
        } catch (const std::exception& problem) {
            build.fail(tasks[i].recipe, problem.what());
        }
    });
}

// Removes the files and sheets (texture atlases) whose sources no longer exist.
void clean(ArtBuild& build) {
    for (auto it = build.sourceHashes.begin(); it != build.sourceHashes.end();) {
        std::string result = it.key();
        if (build.resultsWithSource.contains(result)) {
            ++it;
            continue;
        }
        std::string sheet = result.starts_with("sheet ") ? result.substr(6) : "";
        if (result.starts_with("made "))
            fs::remove_all(build.out / "made" / result.substr(5));
        else if (sheet.empty())
            fs::remove(build.out / "Resources" / result);
        else
            fs::remove(build.out / "Resources/Sheets" / (sheet + ".json"));
        it = build.sourceHashes.erase(it);
    }
    std::set<std::string> kept;
    for (auto& [sheet, sources] : build.sheets) {
        for (const Source& source : sources) kept.insert(source.hash + ".zst");
        auto index = nlohmann::json::parse(readAll(build.out / "Resources/Sheets" / (sheet + ".json")),
                                           nullptr, false);
        if (index.is_object())
            for (const auto& page : index["pages"]) kept.insert(page[0]);
    }
    for (const char* folder : {"cache", "Resources/Sheets"})
        for (const fs::path& file : filesIn(build.out / folder))
            if ((file.extension() == ".png" || file.extension() == ".zst") && !kept.contains(file.filename()))
                fs::remove(file);
}
} // namespace

int main(int count, char** arguments) try {
    if (count != 3) {
        std::cerr << "usage: artc ART OUT\n";
        return 2;
    }
    ArtBuild build;
    build.art = arguments[1];
    build.out = arguments[2];
    fs::create_directories(build.out / "Resources");
    // Waits until no other artc is running: the builds of all CMake presets write to the same folder.
    int guard = open((build.out / "lock").c_str(), O_CREAT | O_RDWR | O_CLOEXEC, 0644);
    if (guard < 0 || flock(guard, LOCK_EX)) throw std::runtime_error("cannot lock " + build.out.string());
    build.sourceHashes = nlohmann::json::parse(readAll(build.out / "done.json"), nullptr, false);
    if (!build.sourceHashes.is_object()) build.sourceHashes = nlohmann::json::object();

    setenv("PYTHONDONTWRITEBYTECODE", "1", 1);
    setenv("PYTHONPATH", fs::absolute(build.art).c_str(), 1);
    auto sources = filesIn(build.art);
    for (const fs::path& file : sources)
        if (file.parent_path() == build.art && file.extension() == ".py")
            build.shared[file.stem()] = readAll(file);
    std::vector<fs::path> recipes;
    std::copy_if(sources.begin(), sources.end(), std::back_inserter(recipes), isRecipe);
    inParallel(recipes.size(), [&](std::size_t i) { runRecipe(build, recipes[i]); });
    collect(build, build.art, false);
    for (const fs::path& recipe : recipes) collect(build, resultFolder(build, recipe), true);
    makeSheets(build);
    makeSounds(build);
    clean(build);
    std::ofstream(build.out / "done.json") << build.sourceHashes.dump(1) << '\n';
    if (build.made) std::cout << "Art: " << build.made << " files and sheets updated\n";
    return build.failures ? 1 : 0;
} catch (const std::exception& problem) {
    std::cerr << "artc: " << problem.what() << '\n';
    return 1;
}
