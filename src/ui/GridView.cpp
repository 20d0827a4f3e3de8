#include "ui/GridView.h"
#include "core/Callback.h"
#include "core/Log.h"
#include "engine/Layout.h"

CellGrid::~CellGrid() {
    if (scrollView) scrollView->onEvent({});
}

void CellGrid::bind(const std::shared_ptr<ScrollView>& view, const WidgetPtr& cell,
                    std::function<void(ViewEvent)> listener) {
    reloadList(0, 0);
    scrollView = view;
    pattern = cell;
    onScroll = std::move(listener);
    pattern->setVisible(false);
    pattern->setTouch(true);
    belowTop = view->innerSize().height - pattern->position().y;
    view->setTouch(true);
    view->setBounce(true);
    view->onEvent([this](ScrollView&, ViewEvent event) { scrolled(event); });
}

double CellGrid::scrolledBy() const {
    const Vec2 at = scrollView->innerOffset();
    return isHorizontal() ? -at.x : scrollView->innerSize().height - scrollView->size().height + at.y;
}

double CellGrid::scrolledToLine(int line, double from) const {
    const double top = line * pitch().height;
    // The distance between the first line and the list's upper edge.
    const double margin = belowTop - pattern->size().height * (1 - pattern->anchor().y);
    const double bottom = top + pitch().height + 2 * margin;
    return std::clamp(from, std::min(bottom - scrollView->size().height, top), top);
}

void CellGrid::reloadList(int perLine, int count, double pad, double scrolled) {
    if (!scrollView) return;
    removeCells();
    removeNode(newDefCell);
    cellsPerLine = std::max(perLine, 0);
    MaxCount = cellsPerLine > 0 ? count : 0;
    const int lines = cellsPerLine > 0 ? (MaxCount + cellsPerLine - 1) / cellsPerLine : 0;
    const Size view = scrollView->size();
    scrollView->setInnerSize(isHorizontal() ? Size{lines * pitch().width + 2 * pad, view.height}
                                            : Size{view.width, lines * pitch().height + 2 * pad});
    const Size inner = scrollView->innerSize();
    const double scrollRange = isHorizontal() ? inner.width - view.width : inner.height - view.height;
    scrollView->jumpToPercent(scrollRange > 0 ? 100 * scrolled / scrollRange : 0);
    nextLine = {pattern->position().x, belowTop};
    Cloneing = true;
    while (cellCount() < MaxCount && nextLineShows()) makeLine();
    // Creates the remaining cells now, too, if they don't fill a whole line.
    if (MaxCount - cellCount() < cellsPerLine) makeLine();
    firstLinesMade();
    Cloneing = false;
}

void CellGrid::reloadData() {
    for (int i = 0; i < cellCount(); ++i) fillCell(i);
}

void CellGrid::goToNextLine() {
    nextLine = isHorizontal() ? Vec2{nextLine.x + pitch().width, nextLine.y}
                              : Vec2{nextLine.x, nextLine.y + pitch().height};
}

Vec2 CellGrid::nextPlace() const { return {nextLine.x, scrollView->innerSize().height - nextLine.y}; }

void CellGrid::makeLine() {
    const Vec2 line = nextPlace();
    goToNextLine();
    lineEnds = false;
    for (int i = 0; i < cellsPerLine && cellCount() < MaxCount && !lineEnds; ++i) {
        addCell(isHorizontal() ? Vec2{line.x, line.y - i * pitch().height}
                               : Vec2{line.x + i * pitch().width, line.y});
        fillCell(cellCount() - 1);
    }
}

bool CellGrid::nextLineShows() const {
    if (isHorizontal()) {
        const double left = nextLine.x - pattern->size().width * pattern->anchor().x;
        return left < scrollView->size().width - scrollView->innerOffset().x - 0.5;
    }
    const double top = nextPlace().y + pattern->size().height * (1 - pattern->anchor().y);
    return top > 0.5 - scrollView->innerOffset().y;
}

void CellGrid::setDefCell(const NodePtr& extra) {
    if (!extra) return Log_PrintError("defCell == nil");
    newDefCell = extra;
    newDefCell->setPosition(nextPlace());
    scrollView->add(newDefCell);
    goToNextLine();
    lineEnds = true;
}

// Creates two more lines at each scroll event, and further ones if a fast swipe or a taller window
// shows empty space.
void CellGrid::scrolled(ViewEvent event) {
    if (event == ViewEvent::Scrolling && !Cloneing) {
        Cloneing = true;
        for (int made = 0; cellCount() < MaxCount && (made < 2 || nextLineShows()); ++made) makeLine();
        Cloneing = false;
    }
    guarded(onScroll, event);
}

void GridView::create(const std::shared_ptr<ScrollView>& view, const WidgetPtr& defCell, Fill function,
                      std::function<void(ViewEvent)> listener) {
    bind(view, defCell, std::move(listener));
    fill = std::move(function);
}

void GridView::addCell(Vec2 at) {
    const auto cell = std::static_pointer_cast<Widget>(cloneTree(*pattern));
    cell->setVisible(true);
    cell->setPosition(at);
    scrollView->add(cell);
    tabDataScr.push_back(cell);
}

void GridView::fillCell(int index) {
    const WidgetPtr cell = tabDataScr[index];
    guarded(fill, cell, index);
}

void GridView::removeCells() {
    for (const WidgetPtr& cell : tabDataScr) cell->remove();
    tabDataScr.clear();
}

// Logs the number of cells at the error level, so that the line appears even if warnings are switched off.
// Nothing is wrong, so subtracts this line from the number of errors again.
void GridView::firstLinesMade() {
    Log_PrintError("self.MaxCount = ", MaxCount);
    --Log.errors;
}
