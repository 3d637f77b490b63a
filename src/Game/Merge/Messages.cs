/*
 * Holds the wording of the merge code's complaints, grouped in nested classes by the area they
 * concern. Fixed texts are constants; the others are methods that set the offending values into
 * the text. The methods only build strings: they check nothing, throw nothing and log nothing, so
 * the caller decides when a rule is broken and what follows. Coordinates are not printed in one
 * order throughout, so look at each method before passing or reading them.
 */
namespace Merge;

/// <summary>What the merge board says when it is used wrongly. Other tools search logs for these words, so they stay as they are.</summary>
internal static class Messages
{
    /// <summary>Cells, things and rules.</summary>
    public static class Board
    {
        public const string NoNextItemFactory = "[MergeBoardModel]:合成升级物品工厂不能为 null。";
        public const string NoExtraItemFactory = "[MergeBoardModel]:合成副产物工厂不能为 null。";
        public const string NoBubbleItemFactory = "[MergeBoardModel]:合成气泡物品工厂不能为 null。";
        /// <summary>
        /// The bubble must wrap the same kind of thing as the merge result, yet be a new instance
        /// of its own. ExtraNotOfItsOwn asks the same independence of by-products.
        /// </summary>
        public const string WrongBubble = "[MergeBoardModel]:气泡必须是包裹合成结果同款物品的独立新实例。";
        public const string NoExtras = "[MergeBoardModel]:合成副产物工厂不能返回 null。";
        public const string CommitWithoutCell = "[MergeBoardModel]:当前棋格和替换棋格都不能为 null。";
        public const string AdvanceWithoutGem = "推进视口时无法将气泡转换为 C 类 1 级钻石。";

        /// <summary>
        /// Column comes first, in the parameters and in the text: (3, 5) is column 3, row 5.
        /// Play.ChangedOutside takes and prints the row first, so swapped arguments would compile
        /// and mislead.
        /// </summary>
        public static string CannotEmpty(int column, int row) => $"[MergeCellRuntimeData]:障碍格 ({column}, {row}) 不能清空物品。";

        public static string NotHalf(int column, int row) => $"[MergeCellRuntimeData]:棋格 ({column}, {row}) 不是半级障碍，不能执行半级障碍清除迁移。";

        /// <summary>
        /// A half obstacle is cleared by putting a replacement item in its cell, so clearing
        /// without one is refused.
        /// </summary>
        public static string ClearedWithoutItem(int column, int row) => $"[MergeCellRuntimeData]:棋格 ({column}, {row}) 清除半级障碍时必须提供替换物品。";

        public static string NotFull(int column, int row) => $"[MergeCellRuntimeData]:棋格 ({column}, {row}) 不是全级障碍，不能降为半级障碍。";

        /// <summary>
        /// A full obstacle is lowered to a half one, which must hold an item too; a cell without
        /// one therefore cannot be lowered.
        /// </summary>
        public static string FullWithoutItem(int column, int row) => $"[MergeCellRuntimeData]:全级障碍格 ({column}, {row}) 缺少物品，不能降为半级障碍。";

        /// <summary>
        /// The result must have the target's type and exactly one level more: for A at level 3 only
        /// A at level 4 will do, not A at level 5 or B at level 4. The line break puts the compared
        /// values on a second log line.
        /// </summary>
        public static string NotNextLevel(MergeItemRuntimeData target, MergeItemRuntimeData result) =>
            "[MergeBoardModel]:合成结果必须与目标棋子类型相同且等级恰好增加 1。\n"
            + $"目标：Type={target.ItemType}, Level={target.Level}；结果：Type={result.ItemType}, Level={result.Level}。";

        /// <summary>
        /// The index is printed as it comes, so the caller decides whether counting starts at 0 or
        /// 1.
        /// </summary>
        public static string ExtraMissing(int index) => $"[MergeBoardModel]:合成副产物列表第 {index} 项不能为空。";

        public static string ExtraNotOfItsOwn(int index) => $"[MergeBoardModel]:合成副产物列表第 {index} 项必须是独立创建的普通物品实例。";

        public static string CommitOutside(MergeCellRuntimeData cell) =>
            $"[MergeBoardModel]:棋格 ({cell.ColumnIndex}, {cell.RowIndex}) 不属于当前棋盘，不能提交替换。";

        /// <summary>
        /// Guards against lost changes: a cell that has changed since it was read must not be
        /// overwritten from the older state.
        /// </summary>
        public static string CommitOutdated(MergeCellRuntimeData cell) =>
            $"[MergeBoardModel]:棋格 ({cell.ColumnIndex}, {cell.RowIndex}) 已经发生变化，不能使用旧状态覆盖当前状态。";

        public static string CommitElsewhere(MergeCellRuntimeData cell, MergeCellRuntimeData replacement) =>
            $"[MergeBoardModel]:替换前后的棋格坐标不一致，当前坐标为 ({cell.ColumnIndex}, {cell.RowIndex})，"
            + $"替换坐标为 ({replacement.ColumnIndex}, {replacement.RowIndex})。";
    }

    /// <summary>The table of things, and what is asked of it.</summary>
    public static class Items
    {
        public const string RewardMissing = "不能为空。";
        /// <summary>
        /// Both parts must be above 0: 12:3 has the right form, 12:0 does not.
        /// </summary>
        public const string RewardNotPositive = "必须使用 rewardId:count 格式，并且奖励Id和数量都必须大于0。";
        public const string RewardWithPacks = "兼容奖励不能包含卡包。";
        /// <summary>
        /// The item table has to pass its checks before merge results are looked up; ExtrasTooEarly
        /// states the same order for by-products.
        /// </summary>
        public const string NextLevelTooEarly = "BrioMergeItems 数据表尚未通过校验，不能解析合成结果。";
        public const string ExtrasTooEarly = "BrioMergeItems 数据表尚未通过校验，不能解析合成副产物。";
        public const string NoGem = "BrioMergeItems 中不存在气泡破碎所需的 C 类 1 级钻石物品。";

        /// <summary>
        /// Takes only the error's message, so the text stays short; BubbleFlow.ListenerFailed
        /// prints the whole exception instead.
        /// </summary>
        public static string RewardUnreadable(Exception error) => $"格式错误：{error.Message}";

        public static string RewardTooLarge(Exception error) => $"数值超出范围：{error.Message}";

        /// <summary>
        /// Quotes the raw entry beside its number. 501:2 fits the format; 501 alone or 501:0 does
        /// not.
        /// </summary>
        public static string WrongExtraItem(int number, string entry) => $"第 {number} 项“{entry}”必须使用“正整数ItemId:正整数数量”格式。";

        public static string NoResult(int id) => $"BrioMergeItems 中不存在合成结果 ItemId {id}。";

        public static string NoResultToExtend(int id) => $"BrioMergeItems 中不存在合成结果 ItemId {id}，不能解析副产物。";

        public static string NoExtraItem(int id, int extra) => $"BrioMergeItems ItemId {id} 的 ExtraItem 引用了无效物品 {extra}。";

        public static string NoTopLevel(MergeItemType type) => $"尚未解析 {type} 类物品的最高等级。";

        public static string AboveTopLevel(MergeItemRuntimeData item, int most) => $"物品 {item.ItemId} 的等级 {item.Level} 超过配置最高等级 {most}。";
    }

    /// <summary>Bubbles and gift boxes.</summary>
    public static class Supply
    {
        public const string OnlyBubbles = "只有气泡物品可以转换为钻石。";
        public const string NoConfigPath = "礼盒配置路径不能为空。";
        public const string NothingDrawn = "礼盒权重抽取未能命中任何物品。";
        /// <summary>
        /// A gift box is held back first and then either committed or rolled back. This text and
        /// the next tell at which of the two ends the save record was missing.
        /// </summary>
        public const string CommitWithoutRecord = "礼盒预扣提交时总存档已经不可用。";
        public const string RollbackWithoutRecord = "礼盒预扣回滚时总存档无效。";
        public const string NoCoins = "用户金币数据尚未初始化。";

        /// <summary>
        /// The range is half open: 0 is a valid draw, 1 is not.
        /// </summary>
        public static string WrongDraw(double draw) => $"气泡随机数必须位于 [0, 1)，当前为 {draw}。";
    }

    /// <summary>What the screen asks of the board, and what the board tells its views.</summary>
    public static class Play
    {
        /// <summary>
        /// The argument is set right behind the words for "cannot", so pass a verb phrase in the
        /// language of the text, without a full stop.
        /// </summary>
        public static string NotInitialized(string what) => $"MergePresenter 尚未初始化，不能{what}。";

        public static string ChangedOutside(int row, int column) => $"Board变化坐标 ({row}, {column}) 超出当前棋盘范围。";
    }

    /// <summary>A tap on a bubble that leads nowhere.</summary>
    public static class BubbleFlow
    {
        private const string Failed = "[MergeBubbleFlow] Stage=EventDispatchFailed Reason=";

        /// <summary>
        /// Gives the fragment that suits the place parameter of the methods below, with no full
        /// stop because they add their own. Shop 1 and cell (2, 3) begin it with ShopId=1
        /// Cell=(2,3).
        /// </summary>
        public static string Place(int shopId, MergeCellCoordinate cell, Vector2 anchor) =>
            $"ShopId={shopId} Cell=({cell.RowIndex},{cell.ColumnIndex}) Anchor={anchor}";

        public static string NoEvents(string place) => $"{Failed}EventComponentMissing {place}.";

        public static string NoListener(string place, int eventId) => $"{Failed}NoBubbleClickSubscriber {place} EventId={eventId}.";

        /// <summary>
        /// Prints the whole exception, stack trace included, from the next line on, so the
        /// searchable words stay together on the first.
        /// </summary>
        public static string ListenerFailed(string place, Exception error) => $"{Failed}SubscriberException {place}.\n{error}";

        public static string AnchorUnknown(int shopId, MergeCellCoordinate cell) =>
            $"[MergeBubbleFlow] Stage=PresenterValidationFailed Reason=AnchorScreenPositionUnavailable ShopId={shopId} Cell=({cell.RowIndex},{cell.ColumnIndex}).";

        public static string ReleaseLost(int shopId, MergeCellCoordinate cell) =>
            $"[MergeBubbleFlow] Stage=PointerUpRejected Reason=ReleaseContextUnavailable ShopId={shopId} Cell=({cell.RowIndex},{cell.ColumnIndex}).";
    }

    /// <summary>The files of boards and gift boxes.</summary>
    public static class Config
    {
        public const string NoBoard = "棋盘配置对象为空。";
        public const string NoRows = "棋盘 rows 不能为空。";
        public const string NoGiftBoxes = "礼盒配置对象为空。";
        public const string NoStages = "配置为空，至少需要一个掉落段。";
        public const string StageMissing = "掉落段数据为空。";
        /// <summary>
        /// Box openings have no upper limit, so the last stage must be endless or later openings
        /// would match none. AfterEndless is the other half of the rule: nothing may follow an
        /// endless stage.
        /// </summary>
        public const string LastStageEnds = "最后一段的结束次数必须为无穷大，否则后续开箱次数无法匹配。";
        public const string AfterEndless = "前一段已经没有次数上限，后面不能再添加掉落段。";
        public const string NoItems = "掉落池不能为空，至少需要一个 A 类物品。";
        public const string NoWeight = "掉落池总权重必须大于 0。";

        public static string ShopIdNotPositive(int id) => $"ShopId 必须大于 0，当前值为 {id}。";

        public static string TooFewRows(int least, int count) => $"棋盘至少需要 {least} 行，当前只有 {count} 行。";

        public static string RowMissing(int row) => $"Row {row}: 行数据为空。";

        public static string RowWithoutCells(int row) => $"Row {row}: 格子数组为空。";

        /// <summary>
        /// Here right is the required number of cells, not a side of the board.
        /// </summary>
        public static string WrongRowLength(int row, int right, int length) => $"Row {row}: 必须包含 {right} 格，当前为 {length} 格。";

        public static string CellMissing(int row, int column) => $"Row {row} Col {column}: 格子数据为空。";

        /// <summary>
        /// An ItemId of 0 is allowed in a plain cell; CellObstacleEmpty demands more than 0 where
        /// there is a half or full obstacle.
        /// </summary>
        public static string CellItemNegative(int row, int column, int id) => $"Row {row} Col {column}: ItemId 不能小于 0，当前值为 {id}。";

        public static string CellItemUnknown(int row, int column, int id) => $"Row {row} Col {column}: ItemId {id} 在物品配置中不存在。";

        public static string CellObstacleUnknown(int row, int column, int type) => $"Row {row} Col {column}: ObstacleType 值 {type} 无效。";

        public static string CellObstacleEmpty(int row, int column) => $"Row {row} Col {column}: 半级或全级障碍格必须包含 ItemId 大于 0 的物品。";

        public static string StartNegative(int first) => $"起始次数不能小于 0，当前为 {first}。";

        public static string EndBeforeStart(int first, int last) => $"起始次数 {first} 大于结束次数 {last}。";

        /// <summary>
        /// Stages are matched by the boxes opened so far, which is 0 before the first one, so the
        /// first stage has to start at 0.
        /// </summary>
        public static string FirstStart(int first) => $"首次开箱前的累计开启次数为 0，因此首段起始次数必须为 0，当前为 {first}。";

        /// <summary>
        /// Here right is the correct start. After a stage that ends with 9 the next must start at
        /// 10: a start of 8 reads Overlap(8, 10), a start of 12 reads Gap(10, 11).
        /// </summary>
        public static string Overlap(int first, int right) => $"与前一段重叠：当前段从 {first} 开始，正确起始值应为 {right}。";

        public static string Gap(int from, int to) => $"与前一段存在空隙：{from} 至 {to} 没有对应的掉落段。";

        public static string ItemMissing(int number) => $"第 {number} 个掉落项为空。";

        public static string ItemIdNotPositive(int number) => $"第 {number} 个掉落项的 ItemId 必须大于 0。";

        public static string ItemUnknown(int id) => $"ItemId {id} 在物品配置中不存在。";

        public static string ItemOfOtherChain(int id) => $"ItemId {id} 不是 A 类，礼盒只能掉落 A 类物品。";

        /// <summary>
        /// An item may stand in a pool once; a repeated one is to be merged into a single entry.
        /// </summary>
        public static string ItemTwice(int id) => $"ItemId {id} 重复出现，请合并为一个掉落项。";

        public static string WeightNotPositive(int id, int weight) => $"ItemId {id} 的权重必须大于 0，当前为 {weight}。";
    }

    /// <summary>The page's gift button.</summary>
    public static class Screen
    {
        public static string BoxStaysShut(MergeGiftBoxGenerateResultType result) => $"[MergeMainPanel] 礼盒生成失败：{result}。";

        public static string ThingStaysAside(MergeReserveReleaseResultType result) => $"[MergeMainPanel] 暂存物品释放失败：{result}。";
    }

    /// <summary>The records that the views are given.</summary>
    public static class View
    {
        public const string ViewId = "棋子表现 ID 必须大于 0。";
        public const string ItemId = "棋子配置 ID 必须大于 0。";
        public const string ItemType = "棋子类型必须是 A、B、C、D 中的一种。";
        public const string Level = "棋子等级必须大于 0。";
        /// <summary>
        /// With PlainWithBubbleData this binds both ways: a bubble needs an expiry time and a coin
        /// amount, and a plain item must carry neither.
        /// </summary>
        public const string BubbleData = "气泡表现数据必须包含有效的到期时间和金币数量。";
        public const string PlainWithBubbleData = "普通物品不能携带气泡表现数据。";
        public const string Column = "棋格列索引不能小于 0。";
        public const string Row = "棋格行索引不能小于 0。";
        public const string Obstacle = "棋格障碍类型无效。";
        public const string ObstacleWithoutItem = "半级或全级障碍格必须包含棋子表现数据。";
        public const string ShopId = "棋盘 ViewData 的 ShopId 必须大于 0。";
        public const string NoCells = "棋盘 ViewData 必须至少包含一列和一行。";
        public const string StartRow = "棋盘 ViewData 的可见区域起始行必须位于棋盘范围内。";
        public const string ColumnOutside = "棋格列索引超出 ViewData 范围。";
        public const string RowOutside = "棋格行索引超出 ViewData 范围。";

        public const string NotInitialized = "MergeBoardView 尚未初始化。";
        /// <summary>
        /// A view accepts new data only for the board it already shows, with the same size; the
        /// visible start row may move within range.
        /// </summary>
        public const string OtherBoard = "新的 BoardViewData 与当前棋盘身份或尺寸不一致。";

        public static string StartRowOutside(int row) => $"新的可见区域起始行 {row} 超出范围。";

        public static string ChangeOutside(MergeCellViewData cell) => $"变化棋格坐标 ({cell.ColumnIndex}, {cell.RowIndex}) 超出当前棋盘范围。";

        /// <summary>
        /// Carries the bubble flow's mark although it concerns the board's input, so one search for
        /// that mark finds this line too.
        /// </summary>
        public static string NobodyHears(MergeBoardPointerData press) =>
            $"[MergeBubbleFlow] Stage=BoardInputRejected Reason=PointerDownSubscriberMissing Cell=({press.RowIndex},{press.ColumnIndex}) "
            + $"PointerId={press.PointerId} ScreenPosition={press.WorldPosition}.";

        public static string CellMissing(int row, int column) => $"棋盘 ViewData 坐标 ({row}, {column}) 缺少棋格数据。";

        /// <summary>
        /// The cell's own coordinate comes first and its array position second, both with the row
        /// leading; ChangeOutside leads with the column.
        /// </summary>
        public static string CellMisplaced(MergeCellViewData cell, int row, int column) =>
            $"棋格 ViewData 坐标 ({cell.RowIndex}, {cell.ColumnIndex}) 与数组位置 ({row}, {column}) 不一致。";
    }
}
