/*
 * Records the sounds that start and the frames of taps on controls, then compares them with what
 * was done. The handlers are attached in the player's launch callback, and both lists carry the
 * frame number, which ties a sound to the tap that caused it. Tests that start a board may clear
 * the record first, to leave out the sounds of the start.
 */
namespace Game.Tests.Level;

/// <summary>What is heard on the way from home through a level and back.</summary>
public sealed class RoadSoundTests : IDisposable
{
    private readonly List<(int Frame, Cue Cue)> heard = [];
    private readonly List<int> taps = [];
    private readonly Player player;

    public RoadSoundTests() => player = new Player(host =>
    {
        // Cues are kept under their bare file name, which lets the tests compare short names
        // without folders.
        host.App.Sounds.Started += cue =>
            heard.Add((host.App.Clock.Frame, cue with { Name = Path.GetFileName(cue.Name) }));
        host.App.Pointer.ControlClicked += _ => taps.Add(host.App.Clock.Frame);
    });

    private IEnumerable<Cue> Cues => heard.Select(sound => sound.Cue);

    [Fact]
    public void Every_place_has_its_tune_every_tap_one_sound_and_every_coin_its_own_note()
    {
        player.Press(UIFormType.MainPageUI, "3MatchBtn", taps: 1);
        player.Press(UIFormType.LevelGoalDialog, "PlayButton", taps: 1);
        player.Host.Run(2);
        Assert.True(player.PlayLevel().Won);
        player.Press(UIFormType.LevelSuccessRewardDialog, "BtnHome", taps: 1);
        player.AwaitHome();
        // Starting one more level from home gives the second change to the level tune that the
        // list below expects.
        player.Board.Start(12);

        Assert.Equal(["home", "level", "home", "level"], Cues.Where(cue => cue.IsTune).Select(cue => cue.Name));
        Assert.NotEmpty(taps);
        // Exactly one sound that isn't a tune may start in the frame of a tap, so both a silent
        // tap and a doubled sound fail.
        Assert.All(taps, frame => Assert.Single(heard, sound => sound.Frame == frame && !sound.Cue.IsTune));
        // Distinct keeps the order of first hearing, so the eight notes must also come in rising
        // order from 0 to 7.
        Assert.Equal(Enumerable.Range(0, 8), Cues.Where(cue => cue.Name == "coin-land").Select(cue => cue.Variant)
            .Distinct());
    }

    /// <summary>A match is heard when nothing else of the board is.</summary>
    [Theory]
    [InlineData("rb/gy", "no-match")]
    [InlineData("rvrl/gg", "")]
    [InlineData("-l@/gy", "")]
    [InlineData("rr/gy", "CandyMatch")]
    [InlineData("r1r/gy", "Ice")]
    [InlineData("rrrr/gyby", "daojuhecheng")]
    [InlineData("-bgy/ygyb/rybg", "CandyMatch LineVerticalHorizontal")]
    [InlineData("-bgy/@gyb/rybg", "daojuzuhe")]
    public void A_tap_on_the_board_is_answered_and_no_sound_starts_twice_at_once(string board, string answer)
    {
        player.Board.Start(board);
        // Waits until the sounds of the start have ended, so that the first entry after the
        // clearing belongs to the tap.
        player.Host.RunUntil(static () => SoundManager.instance.playSoundCount == 0, 5);
        heard.Clear();
        player.Board.Play(0, 0);
        // Only sounds from the frame of the first one count as the answer. If nothing was heard,
        // the filter has no element to test, heard[0] is not read and the text is empty.
        Assert.Equal(answer, string.Join(' ', heard.Where(sound => sound.Frame == heard[0].Frame)
            .Select(sound => sound.Cue.Name)));
        Assert.Distinct(heard.Select(sound => (sound.Frame, sound.Cue.Name)));
    }

    [Theory]
    [InlineData("lives 5", true)]
    [InlineData("items 101:60", false)]
    public void Only_a_loss_that_takes_a_life_sounds_like_it(string situation, bool sounds)
    {
        player.Apply(situation);
        player.Board.Start("rb/gy");
        // Two minutes pass between the start and the loss, and in the second case the life is
        // still kept.
        player.Apply("later 2m");
        player.Scene.LevelFail(backMain: true);
        player.Host.Run(1);
        // Either a life is gone and the sound was heard, or all 5 remain and it was not.
        Assert.Equal((sounds ? 4 : 5, sounds), (player.Standing.Lives, Cues.Any(cue => cue.Name == "heart-out")));
    }

    public void Dispose() => player.Dispose();
}
