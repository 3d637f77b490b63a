/*
 * Checks the tables and JSON files behind the mall and returns one line of text for each broken
 * rule. Errors first gathers the floors, the things to merge and the highest level of each chain,
 * which its rules share. After the table rules, Board compares the board file of each floor above
 * the first with the floor's row, and GiftBoxes reads the one file of gift boxes. Both pass on
 * what a validator finds, with the file name in front. FitsLesson is a stricter test for the board
 * of floor 101 alone.
 */
using Merge;

namespace Tools;

/// <summary>Stores, guests, orders and the merge board.</summary>
internal static class MallRules
{
    /// <summary>
    /// Floor ids count up from FirstFloor, which needs no keeper and gets no board check.
    /// LessonFloor is the last floor without a coin price.
    /// </summary>
    private const int FirstFloor = 100, LessonFloor = 101;

    public static IEnumerable<string> Errors(DesignData data)
    {
        var floors = data.Rows<DRDodOvavFloor>();
        var things = data.Rows<DRBrioMergeItems>();
        // Maps each ItemType to its highest Level. The rule on chains reads it with a default of
        // 1, so a chain without rows is expected to have level 1, has none and is reported; a
        // default of 0 would let it pass. The rules that use the indexer need the chain to have
        // rows, as a missing key throws.
        var most = things.GroupBy(row => row.ItemType)
            .ToDictionary(chain => chain.Key, chain => chain.Max(row => row.Level));
        // The floor at index 0 must be (100, 2) and the next (101, 3), and each but the first has
        // its own level less one as UnlockFloor, so 101 has 2. A thing of chain 1 and level 1 has
        // the id 400 + 100 + 1 = 501. Where two conditions are joined by !=, a row is wrong if
        // just one of them holds: floor 102 without a coin price fails, and so does floor 101 with
        // one.
        return
        [
            .. data.Unless<DRDodOvavFloor>(floors.Select(row => (row.Id, row.FloorLevel))
                .SequenceEqual(Enumerable.Range(0, floors.Count)
                .Select(i => (FirstFloor + i, i + 2))),
                "ids run from 100, floor levels from 2"),
            .. data.Wrong<DRDodOvavFloor>(row => row.UnlockFloor != (row.Id == FirstFloor ? 0 : row.FloorLevel - 1),
                "it does not come after the floor below"),
            .. data.Wrong<DRDodOvavFloor>(row => row.Id > LessonFloor != row.UnlockCoin > 0,
                "floors cost coins from 102 on"),
            .. data.Wrong<DRDodOvavFloor>(row => row.CompleteProgress != most[(int)MergeItemType.A],
                "CompleteProgress is not the top of the first chain"),
            .. data.Wrong<DRDodOvavFloor>(row =>
                floors.Any(other => other != row && (other.AssetPrefix == row.AssetPrefix
                || (other.ShopId == row.ShopId && row.ShopId > 0))),
                "AssetPrefix or ShopId is that of another floor"),
            .. data.Wrong<DRDodOvavFloor>(row => row.Trigger_Item > 0 && data.Rows<DRShop>()
                .Find(row.ShopId)?.Type != (int)ShopType.dodOvav_pass,
                "ShopId is no pass of the mall"),
            .. data.Wrong<DRDodOvavFloor>(row => row.Trigger_Item > 0 && !data.Has<DRBrioMergeItems>(row.Trigger_Item),
                "there is no such thing to merge"),
            .. data.Wrong<DRDodOvavFloor>(row => row.ProductId > 0 && !data.Has<DRDodOvavProduct>(row.ProductId),
                "there is no such product"),
            .. data.Wrong<DRDodOvavFloor>(row => row.BubbleText.Length != 4, "the keeper has four lines"),
            .. data.Wrong<DRDodOvavFloor, int>(row =>
                row.BubbleText.Where(key => !data.Words.ContainsKey(key.ToString())), "there is no text {0}"),
            .. data.Wrong<DRDodOvavFloor>(row => row.MergeNPCIds.Length != row.NPCSpawnWeights.Length,
                "guests and weights differ in number"),
            .. data.Wrong<DRDodOvavFloor, int>(row =>
                row.MergeNPCIds.Where(id => data.Rows<DRDodOvavNPC>().Find(id)?.NpcType != (int)DodOvavNpcType.Special),
                "{0} is no guest"),
            .. from pair in floors.Zip(floors.Skip(1))
               where pair.First.MergeNPCIds.Except(pair.Second.MergeNPCIds).Any()
               select data.At(pair.Second, "it does not send all guests of the floor below"),
            .. data.Wrong<DRDodOvavFloor>(row => row.Id > FirstFloor && data.Rows<DRDodOvavNPC>()
                .Count(npc => npc.FloorID == row.Id
                && npc.NpcType == (int)DodOvavNpcType.Shopkeeper) != 1,
                "it has not one keeper"),
            .. data.Wrong<DRDodOvavProduct>(row => !data.HasPicture(row.ProductIcon, ""),
                "ProductIcon leads to no picture"),

            .. data.Wrong<DRBrioMergeItems>(row => row.Id != 400 + 100 * row.ItemType + row.Level,
                "the id is not 400 + 100 × chain + level"),
            .. data.Unless<DRBrioMergeItems>(Enum.GetValues<MergeItemType>().Skip(1)
                .All(type => things.Where(row => row.ItemType == (int)type)
                .Select(row => row.Level).Order()
                .SequenceEqual(Enumerable.Range(1, most.GetValueOrDefault((int)type, 1)))),
                "every chain has every level from 1"),
            .. data.Wrong<DRBrioMergeItems>(row => row.BubbleProbability is < 0 or > 1 || (row.BubbleProbability > 0
                && (row.ItemType != (int)MergeItemType.A || row.NeedCoin < 1)),
                "bubbles come in the first chain only, and cost coins"),
            .. data.Wrong<DRBrioMergeItems>(row =>
                row.Level == most[row.ItemType] != (row.ClickReward.Length > 0 && row.ClickReward2.Length > 0),
                "the top of a chain is tapped for a reward, and nothing else is"),
            .. data.Wrong<DRBrioMergeItems, int>(row => Rewards.Parse(row.ExtraItem).Where(entry => entry.Count < 1
                || !data.Has<DRBrioMergeItems>(entry.Item)).Select(entry => entry.Item),
                "there is no thing {0}"),

            .. data.Wrong<DRDodOvavMergePassReward>(row => !data.Has<DRBrioMergeItems>(row.Unlock_Item_ID)
                || !data.Has<DRDodOvavFloor>(row.FloorId),
                "there is no such thing or floor"),
            .. data.Wrong<DRDodOvavMergePassReward>(row =>
                new[] { row.FreeReward, row.PremiumReward }.Any(side => Rewards.Parse(side) is not [(3 or 6001, _)]),
                "a side gives coins or boxes"),
            .. data.Wrong<DRDodOvavMergePassReward>(row => things.Find(row.Unlock_Item_ID)
                is { ItemType: (int)MergeItemType.A } thing
                && thing.Level >= most[thing.ItemType],
                "the floor ends before this task can pay"),
            .. data.Wrong<DRDodOvavNPC>(
                row => (row.NpcType == (int)DodOvavNpcType.Special) != (row.Id is >= 401 and <= 409),
                "the guests are 401 to 409"),
            .. data.Wrong<DRDodOvavFloor>(row => data.Rows<DRDodOvavCollection>()
                .FirstOrDefault(group => group.FloorID == row.Id)?.CollectionType != (int)DodOvavCollectionType.Mall,
                "its first group in the book is not its store"),
            .. data.Wrong<DRDodOvavCollection>(row => row.FloorID > 0 && !data.Has<DRDodOvavFloor>(row.FloorID),
                "there is no such floor"),
            .. data.Wrong<DRDodOvavCollection>(row => row.CollectionType != (int)DodOvavCollectionType.Customer
                && (row.Reward.Length == 0
                || row.ItemReward.Length == 0),
                "it gives nothing"),
            .. data.Wrong<DRDodOvavCollection>(row => row.CollectionType != (int)DodOvavCollectionType.Customer
                && !(data.HasPicture(row.GroupBg, "mall/book/") && data.HasPicture(row.ItemBg, "mall/book/")),
                "its grounds lead to no pictures"),

            .. data.Unless<DRDodOvavOrderSetting>(data.Rows<DRDodOvavOrderSetting>() is [var rules]
                && rules.RefreshHours.Any(hour => hour is >= 0 and < 24),
                "one row names the hours at which orders come"),
            .. data.Unless<DRDodOvavOrderAmountRule>(CoverEverything(data.Rows<DRDodOvavOrderAmountRule>()
                .OrderBy(row => row.MinOwned)),
                "the amounts don't cover every stock"),
            .. data.Wrong<DRDodOvavOrderReward>(row => new[] { row.Reward, row.Reward2 }.Any(text =>
                Rewards.Parse(text).All(entry => Rewards.IsPack(entry.Item))),
                "a chest holds more than card packs, or it stays shut before level 106"),
            .. data.NotRising<DRDodOvavOrderReward>(row => row.RequiredServicePoint, "RequiredServicePoint"),
            .. data.NotRising<DRDodOvavProsperity>(row => row.UnlockFloorNum, "UnlockFloorNum"),

            .. floors.Where(floor => floor.Id > FirstFloor).SelectMany(floor => Board(data, floor)),
            .. GiftBoxes(data),
        ];
    }

    /// <summary>
    /// Walks the rules in rising order of MinOwned, which the caller has to see to, and accepts
    /// them if they cover each stock from 0 up without gap or overlap. For 0 to 4, 5 to 9 and 10 to
    /// -1, next goes 0, 5, 10, -1 and the result is true. If the second began at 6, the walk would
    /// end there with false.
    /// </summary>
    private static bool CoverEverything(IEnumerable<DRDodOvavOrderAmountRule> rules)
    {
        var next = 0;
        foreach (var rule in rules)
        {
            if (rule.MinOwned != next || rule.MinRequired < 1 || rule.MaxRequired < rule.MinRequired) return false;
            // A negative MaxOwned means no upper end. After it next is -1, which no later rule in
            // sorted order can match, so the open rule has to be the last.
            next = rule.MaxOwned < 0 ? -1 : rule.MaxOwned + 1;
        }
        // Without rules next is still 0, and after a closed last rule it is above 0, so both are
        // refused.
        return next < 0;
    }

    private static IEnumerable<string> Board(DesignData data, DRDodOvavFloor floor)
    {
        var name = $"DataTables/MergeConfig/BoardConfig/{floor.Id}.json";
        if (!data.Files.Has(name))
        {
            yield return $"{name}: the floor has no board";
            yield break;
        }
        var board = SavedRecord.Read<MergeBoardConfig>(data.Files.ReadText(name))!;
        foreach (var fault in MergeBoardConfigValidatorTool.Validate(board, data.Has<DRBrioMergeItems>))
            yield return $"{name}: {fault}";
        if (board.shopId != floor.Id) yield return $"{name}: shopId is not the floor";
        // The table and the file have to change together: with PushRows of 2 and 3 the board needs
        // five rows more than VisibleRowCount.
        var expected = MergeBoardModel.VisibleRowCount + floor.PushRows.Sum();
        if (board.TotalRows != expected) yield return $"{name}: there are {board.TotalRows} rows instead of {expected}";
        if (floor.Id == LessonFloor && !FitsLesson(board))
            yield return $"{name}: the lesson needs its free cell and its three pieces in the third row from below";
    }

    private static bool FitsLesson(MergeBoardConfig board)
    {
        const int Piece = 501;
        var row = board.TotalRows - 3;
        var cells = board.rows!.Take(row + 1).SelectMany(static cells => cells!.cells!)
            .Select(static cell => (cell!.itemId, cell.obstacleType)).ToList();
        // The rows lie end to end in one list, so this is the first free cell of all rows down to
        // the third from below, or -1 if there is none.
        var free = cells.IndexOf((0, MergeObstacleType.Normal));
        // The first free cell has to be the second of its row, so a free one in a row before it,
        // or at the start of this row, fails the lesson. With ten rows, row is 7 and the index
        // must be 7 × ColumnCount + 1. The three cells after it must hold 501, the outer two as
        // Half and the middle one as Normal.
        return free == row * MergeBoardConfig.ColumnCount + 1 && cells.Skip(free + 1).Take(3).SequenceEqual(
            [(Piece, MergeObstacleType.Half), (Piece, MergeObstacleType.Normal), (Piece, MergeObstacleType.Half)]);
    }

    private static IEnumerable<string> GiftBoxes(DesignData data)
    {
        const string Name = "DataTables/MergeConfig/GiftBoxConfig/GiftBoxConfig.json";
        var boxes = SavedRecord.Read<MergeGiftBoxConfig>(data.Files.ReadText(Name))!;
        // An unknown id gives null, and the cast to the nullable type keeps it null, so the
        // validator can tell it from a thing of some chain.
        var issues = MergeGiftBoxConfigValidatorTool.Validate(boxes,
            id => (MergeItemType?)data.Rows<DRBrioMergeItems>().Find(id)?.ItemType);
        foreach (var issue in issues) yield return $"{Name}, stage {issue.SegmentIndex + 1}: {issue.Message}";
        // The first stage must have exactly one item, 501, the same piece that FitsLesson looks
        // for. Later stages are free, and a list without stages is reported too.
        if (boxes.Stages is not [{ Items: [{ ItemId: 501 }] }, ..])
            yield return $"{Name}: the first stage gives more than 501";
    }
}
