#include "engine/Figure.h"
#include "core/Callback.h"
#include "core/Log.h"
#include "engine/FigureData.h"
#include "engine/Painter.h"
#include <algorithm>
#include <cmath>
#include <deque>
#include <limits>
#include <map>
#include <numbers>

namespace {
const FigureAnimation missingAnimation; // empty; plays if a figure lacks an animation
} // namespace

struct Figure::State {
    // One track: its current animation and those queued after it. The track is advanced only while one of
    // them plays or waits.
    struct Run : Animated {
        struct Next {
            std::string animation;
            bool loop;
            double delay;
        };
        std::string name;
        const FigureAnimation* animation = nullptr;
        // Does the animation change the pose? It still does after its end: the figure keeps the last frame
        // until setToSetupPose() is called.
        bool affectsPose = false;
        Playhead head;
        std::deque<Next> queue;
        int startCount = 0;
        // Cross-fade from frame `previousFrame` of the animation `previous`. The fade's times are in seconds.
        const FigureAnimation* previous = nullptr;
        double previousFrame = 0, fadeElapsed = 0, fadeTime = 0;

        bool advance(Node& node, double seconds) override {
            auto& figure = static_cast<Figure&>(node);
            const std::shared_ptr<State> keptState = figure.state;
            return keptState->advance(figure, *this, seconds);
        }
    };
    struct Piece {
        const Picture* picture;
        Rect rect;
        Affine toFigure;
        Color color;
        bool isAdditive;
    };

    FigureDataPtr data;
    std::vector<std::shared_ptr<Run>> runs; // one for each track; null for unused tracks
    std::map<std::pair<std::string, std::string>, double> mixes;
    double timeScale = 1;
    bool isPoseOutdated = true;
    FigurePose pose;
    std::vector<std::size_t> hidden; // indices of the parts that hide() has hidden
    std::vector<Piece> pieces;       // in drawing order

    Run& track(int index) {
        const auto at = static_cast<std::size_t>(std::clamp(index, 0, 100));
        if (at >= runs.size()) runs.resize(at + 1);
        if (!runs[at]) runs[at] = std::make_shared<Run>();
        return *runs[at];
    }
    void start(Run& run, const std::string& name, bool loop, double from = 0);
    bool advance(Figure& figure, Run& run, double seconds);
    void calculatePose();
    void placeParts();
    Rect box() const;
};

// --- movement

void Figure::State::start(Run& run, const std::string& name, bool loop, double from) {
    const FigureAnimation* found = data->animation(name);
    const bool isMissing = !found;
    if (isMissing) Log_Once(LogLevel_Error, "the figure " + data->name + " has no animation " + name);
    const auto mix = mixes.find({run.name, name});
    if (run.animation != &missingAnimation) {
        run.previous = run.affectsPose ? run.animation : nullptr;
        run.previousFrame = run.head.at();
    }
    run.fadeElapsed = 0;
    run.fadeTime = isMissing ? std::numeric_limits<double>::infinity() : mix == mixes.end() ? 0 : mix->second;
    run.name = name;
    run.animation = isMissing ? &missingAnimation : found;
    run.head.start(run.animation->events, 0, run.animation->length, loop && !isMissing);
    if (from > 0) {
        const auto passes = [](const auto&...) { return true; };
        run.head.advance(from * run.animation->fps, passes, passes);
    }
    run.affectsPose = true;
    ++run.startCount;
    isPoseOutdated = true;
}

bool Figure::State::advance(Figure& figure, Run& run, double seconds) {
    double left = seconds * timeScale;
    isPoseOutdated = true;
    while (true) {
        run.fadeElapsed += left;
        if (run.head.playing()) {
            const int start = run.startCount;
            const double fps = run.animation->fps;
            const std::string name = run.name;
            bool ended = false;
            auto goesOn = [&] { return run.startCount == start && figure.running() && !figure.paused(); };
            const double frames = run.head.advance(
                left * fps,
                [&](const TimelineEvent& event) {
                    guardedCopy(figure.onEvent, FigureEvent{"event", name, event.name});
                    return goesOn();
                },
                [&] {
                    ended = true;
                    guardedCopy(figure.onComplete, FigureEvent{"complete", name, ""});
                    return goesOn() && run.queue.empty();
                });
            if (run.startCount != start || !ended) return true;
            left = frames / fps;
        }
        if (run.queue.empty()) return run.head.playing();
        run.head.stop();
        Run::Next& next = run.queue.front();
        next.delay -= left;
        if (next.delay > 0) return true;
        left = -next.delay;
        const Run::Next entry = std::move(next);
        run.queue.pop_front();
        start(run, entry.animation, entry.loop);
    }
}

void Figure::setAnimation(int track, std::string_view animation, bool loop, double from) {
    state->track(track).queue.clear();
    state->start(state->track(track), std::string(animation), loop, from);
    animate(AnimationPhase::Figures, state->runs[track]);
}

void Figure::addAnimation(int track, std::string_view animation, bool loop, double delay) {
    State::Run& run = state->track(track);
    run.queue.push_back({std::string(animation), loop, delay});
    if (!animates(run)) animate(AnimationPhase::Figures, state->runs[track]);
}

void Figure::update(double seconds) {
    // With 0 seconds, only marks the pose as outdated, so that it is recalculated when it is next needed.
    if (seconds <= 0) return static_cast<void>(state->isPoseOutdated = true);
    const auto keptState = state;
    for (std::size_t i = 0; i < keptState->runs.size(); ++i)
        if (const auto run = keptState->runs[i]) keptState->advance(*this, *run, seconds);
}

void Figure::setToSetupPose() {
    for (const auto& run : state->runs)
        if (run && !run->head.playing()) run->affectsPose = false;
    state->isPoseOutdated = true;
}

void Figure::hide(std::string_view part) {
    const auto& parts = state->data->parts;
    const auto found = std::ranges::find(parts, part, &FigurePart::name);
    if (found != parts.end()) state->hidden.push_back(static_cast<std::size_t>(found - parts.begin()));
    state->isPoseOutdated = true;
}

// --- look

void Figure::State::calculatePose() {
    pose = data->setup;
    for (const auto& run : runs) {
        if (!run || !run->affectsPose) continue;
        if (run->fadeElapsed >= run->fadeTime) {
            run->animation->apply(pose, run->head.at());
            continue;
        }
        FigurePose from = pose;
        if (run->previous) run->previous->apply(from, run->previousFrame);
        run->animation->apply(pose, run->head.at());
        const auto share = static_cast<float>(run->fadeElapsed / run->fadeTime);
        for (std::size_t i = 0; i < pose.size(); ++i) {
            const std::size_t channel = i % FigureChannel_Count;
            if (channel >= FigureChannel_Z)
                pose[i] = share > 0 ? pose[i] : from[i];
            else if (channel == FigureChannel_Rotation) // turns in the shorter direction
                pose[i] = from[i] + std::remainder(pose[i] - from[i], 360.0f) * share;
            else
                pose[i] = from[i] + (pose[i] - from[i]) * share;
        }
    }
}

void Figure::State::placeParts() {
    if (!isPoseOutdated) return;
    isPoseOutdated = false;
    calculatePose();
    for (const std::size_t part : hidden) pose[part * FigureChannel_Count + FigureChannel_Visible] = 0;
    struct Placed {
        Affine toFigure;
        double opacity;
    };
    static std::vector<Placed> placed; // position and opacity of each part; parents come first
    static std::vector<std::pair<float, std::size_t>> order;
    placed.clear();
    order.clear();
    pieces.clear();
    const Placed root{{}, 1};
    for (std::size_t i = 0; i < data->parts.size(); ++i) {
        const FigurePart& part = data->parts[i];
        const float* p = &pose[i * FigureChannel_Count];
        const Placed& above = part.parent < 0 ? root : placed[part.parent];
        const double opacity =
            p[FigureChannel_Visible] != 0 ? above.opacity * p[FigureChannel_Opacity] / 255 : 0;
        if (opacity <= 0) {
            placed.push_back({{}, 0});
            continue;
        }
        const Picture* picture = data->pictures[p[FigureChannel_Picture]].get();
        const Size size = part.size != Size{} || !picture ? part.size : picture->size;
        const double angle = p[FigureChannel_Rotation] * std::numbers::pi / 180, cosine = std::cos(angle),
                     sine = std::sin(angle), sx = p[FigureChannel_ScaleX], sy = p[FigureChannel_ScaleY];
        Affine local{cosine * sx, -sine * sx, sine * sy, cosine * sy, 0, 0};
        const Vec2 pivot =
            local.apply({p[FigureChannel_AnchorX] * size.width, p[FigureChannel_AnchorY] * size.height});
        local.tx = p[FigureChannel_X] - pivot.x;
        local.ty = p[FigureChannel_Y] - pivot.y;
        placed.push_back({above.toFigure.after(local), opacity});
        if (!picture) continue;
        auto channel = [&](FigureChannel of) { return static_cast<std::uint8_t>(p[of] + 0.5f); };
        const Color color{channel(FigureChannel_Red), channel(FigureChannel_Green),
                          channel(FigureChannel_Blue), static_cast<std::uint8_t>(opacity * 255 + 0.5)};
        order.emplace_back(p[FigureChannel_Z], pieces.size());
        pieces.push_back(
            {picture, {0, 0, size.width, size.height}, placed.back().toFigure, color, part.isAdditive});
    }
    if (!data->needsSorting) return;
    std::sort(order.begin(), order.end());
    const std::vector<Piece> inTreeOrder = pieces;
    for (std::size_t i = 0; i < order.size(); ++i) pieces[i] = inTreeOrder[order[i].second];
}

void Figure::draw(Painter& painter) {
    state->placeParts();
    const bool fades = painter.look.seeThrough() && painter.beginFadeGroup(state->box());
    for (const State::Piece& piece : state->pieces) {
        painter.look.destination = piece.isAdditive ? BlendFactor::One : BlendFactor::OneMinusSourceAlpha;
        painter.drawPicture(*piece.picture, piece.rect, piece.toFigure, piece.color);
    }
    painter.look.destination = BlendFactor::OneMinusSourceAlpha;
    if (fades) painter.endFadeGroup();
}

Rect Figure::State::box() const {
    Rect bounds;
    for (const Piece& piece : pieces) {
        const Rect& trimmed = piece.picture->trimmedRect;
        const double x = piece.rect.width / piece.picture->size.width,
                     y = piece.rect.height / piece.picture->size.height;
        const Rect box =
            piece.toFigure.bounds({trimmed.x * x, trimmed.y * y, trimmed.width * x, trimmed.height * y});
        bounds = bounds.empty() ? box : bounds.united(box);
    }
    return bounds;
}

Rect Figure::boundingBox() const {
    state->placeParts();
    return toParent().bounds(state->box());
}

// --- the rest

Figure::Figure() : state(std::make_shared<State>()) {
    static const auto none = std::make_shared<const FigureData>();
    state->data = none;
}

FigurePtr Figure::create(std::string_view name) {
    auto figure = std::make_shared<Figure>();
    return figure->setFigure(name) ? figure : nullptr;
}

bool Figure::setFigure(std::string_view file) {
    FigureDataPtr data = figureData(file);
    if (!data) return false;
    for (const auto& run : state->runs) dropAnimated(run);
    state = std::make_shared<State>();
    state->data = std::move(data);
    return true;
}

void Figure::setMix(std::string_view from, std::string_view to, double seconds) {
    state->mixes[{std::string(from), std::string(to)}] = seconds;
}
void Figure::setTimeScale(double scale) { state->timeScale = std::max(scale, 0.0); }
bool Figure::hasAnimation(std::string_view animation) const {
    return state->data->animations.contains(animation);
}

std::vector<std::string> Figure::animations() const {
    std::vector<std::string> names;
    for (const auto& entry : state->data->animations) names.push_back(entry.first);
    return names;
}

double Figure::length(std::string_view animation) const {
    const FigureAnimation* found = state->data->animation(animation);
    return found ? found->length / found->fps : 0;
}

// The copy plays only the looped animations, each from its beginning.
NodePtr Figure::cloneSelf() const {
    auto copy = std::make_shared<Figure>();
    copy->state->data = state->data;
    for (std::size_t i = 0; i < state->runs.size(); ++i)
        if (state->runs[i] && state->runs[i]->head.playing() && state->runs[i]->head.looping())
            copy->setAnimation(static_cast<int>(i), state->runs[i]->name, true);
    copyPropertiesTo(*copy);
    return copy;
}
