/*
 * Checks which hits reach a block, and how clouds, their makers and goals behave during a move.
 * The first tests put a CountingBlock on a small board and call DestroyBlock directly; the others
 * write a board as text, play cells by column and row, and compare the text that is left. The
 * board host is shared through the class fixture, so each test starts a level of its own.
 */
using static MatchGame.Common.Block.NeighbourEffectType;

namespace Game.Tests.Board;

public sealed class BlockTests(Boards boards) : IClassFixture<Boards>
{
    private readonly BoardHost board = boards.Host;

    /// <summary>
    /// Counts in place of being destroyed, so one block can take several hits in a row.
    /// </summary>
    private sealed class CountingBlock : Block
    {
        public int Hits { get; private set; }

        protected override void DestroyBlockInternal(BlockHit hit) => Hits++;
    }

    /// <summary>A block that only counts, in the first cell of a board.</summary>
    private CountingBlock BlockOn(string rows) =>
        new Node("Block", board.Start(rows).Scene.attempt.Node).Add<CountingBlock>();

    /// <summary>
    /// The flag beside tells a hit on a neighbour from a direct one. A Bomb beside a Match2 block
    /// does nothing, while the same Bomb on the block itself counts. The last two rows differ only
    /// in the middle cell.
    /// </summary>
    [Theory]
    [InlineData(Match2, ExplosionType.Match, true, "rb", 1)]
    [InlineData(Match2, ExplosionType.Color, true, "rb", 1)]
    [InlineData(Match2, ExplosionType.Bomb, true, "rb", 0)]
    [InlineData(Match2, ExplosionType.Bomb, false, "rb", 1)]
    [InlineData(Match1, ExplosionType.Bomb, true, "rb", 1)]
    [InlineData(None, ExplosionType.Match, true, "rb", 0)]
    [InlineData(None, ExplosionType.Fly, false, "rb", 1)]
    [InlineData(Match1, ExplosionType.Match, true, "rvb", 0)]
    [InlineData(Match1, ExplosionType.Match, true, "rmb", 1)]
    public void Only_some_hits_reach_a_block(Block.NeighbourEffectType feels, ExplosionType explosion, bool beside,
        string rows, int hits)
    {
        var block = BlockOn(rows);
        block.neighbourEffectType = feels;
        block.DestroyBlock(explosion, beside, null);
        Assert.Equal(hits, block.Hits);
    }

    [Fact]
    public void One_explosion_hits_once_until_the_board_has_settled()
    {
        var block = BlockOn("rb");
        block.DestroyBlock("a", ExplosionType.Bomb, true, null);
        foreach (var id in (string?[])["a", "a", "b", null, null])
            block.DestroyBlock(id, ExplosionType.Bomb, false, null);
        Assert.Equal(3, block.Hits);
        // Settling forgets the ids, so a counts again and makes four; c then meets an
        // indestructible block and adds nothing.
        block.OnGravityEnd();
        block.DestroyBlock("a", ExplosionType.Bomb, false, null);
        block.destructable = false;
        block.DestroyBlock("c", ExplosionType.Bomb, false, null);
        Assert.Equal(4, block.Hits);
    }

    [Fact]
    public void A_line_takes_a_cloud_and_leaves_its_maker_which_blows_no_new_one_in_that_move()
    {
        var level = BoardText.Parse("XC-/bgg/byy");
        level.tiles[0] = new SpecialBlockTile
        {
            type = SpecialBlockType.CloudCreater, CloudCreaterDirection = (int)CloudCreaterDirectionType.Right
        };
        // The line runs along the top row, taking the cloud at column 1 but not its maker at
        // column 0. The cloud grows back only in the next move.
        Assert.Equal("O../bgg/byy", board.Start(level).Play(2, 0).Text);
        Assert.Equal(1, board.Scene.gameState.collectedSpecialBlocks[SpecialBlockType.Cloud]);
        Assert.Equal("OC./b../byy", board.Play(1, 1).Text);
        Assert.None(board.Faults());
    }

    [Fact]
    public void A_cloud_grows_only_when_the_line_of_a_second_tap_is_over_and_takes_no_gold()
    {
        // The second tap falls into the move begun by the first.
        board.Start("GXG#g/yCy#r/b-b#r").Tap(4, 2).Host.Run(.1f);
        Assert.Equal(".X.#./GCG#./yCy#.", board.Play(1, 2).Text);
        Assert.None(board.Faults());
    }

    [Fact]
    public void The_last_loose_pearl_completes_the_goals_before_it_has_arrived()
    {
        var level = BoardText.Parse("brr");
        level.tiles[0] = new MovableBlockTile { type = MovableBlockType.MovableSnow2 };
        level.goals = [new CollectMovableBlockGoal { blockType = MovableBlockType.MovableSnow2, amount = 1 }];
        var scene = board.Start(level).Tap(1, 0).Scene;
        Assert.True(scene.GetFlag(Flag.CompletedGoals));
        // The pearl is not yet counted as collected, although the goals are already complete.
        Assert.Equal(0, scene.gameState.collectedMovableBlocks[MovableBlockType.MovableSnow2]);
    }
}
