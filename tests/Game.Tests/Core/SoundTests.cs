/*
 * Checks effects, music and mutes through the game's sound component at home, after one second has
 * run.
 */
namespace Game.Tests;

public sealed class SoundTests : HomeGame
{
    private const int Dialog = 2003, Arrive = 2004;

    private static SoundComponent Sound => GameEntry.Sound;

    public SoundTests() => Host.Run(1);

    private bool Plays(int id, float after)
    {
        Host.Step(after);
        return Sound.PlaySound(id) is not null;
    }

    [Fact]
    public void The_same_effect_at_once_is_one_effect()
    {
        // The pause counts from the last effect that was heard: Dialog is dropped after .02 s,
        // plays after .035 s, and is dropped again .02 s after that. Arrive has a pause of its
        // own.
        Assert.Equal([true, false, true, true, false],
            [
                Plays(Dialog, 1), Plays(Dialog, .02f), Plays(Dialog, .015f), Plays(Arrive, .01f), Plays(Dialog, .01f)
            ]);
    }

    [Fact]
    public void Music_without_a_row_only_stops_the_old_one()
    {
        var home = Sound.PlayMusic(1001)!.Value;
        Assert.True(game.App.Sounds.Playing(home));
        Assert.Null(Sound.PlayMusic(-5));
        // The old music gets this long to fall silent.
        Host.Run(1.5f);
        Assert.False(game.App.Sounds.Playing(home));
    }

    [Fact]
    public void A_mute_is_remembered_unless_it_is_for_a_while()
    {
        Sound.Mute("Sound", true, isTemp: true);
        Assert.True(Sound.IsMuted("Sound"));
        Assert.False(GameEntry.Setting.GetBool(Constant.Setting.SoundMuted));
        Sound.Mute("Music", true);
        Assert.True(GameEntry.Setting.GetBool(Constant.Setting.MusicMuted));
        // An unknown group is ignored and leaves no setting behind.
        Sound.Mute("Nothing", true);
        Assert.False(GameEntry.Setting.HasSetting("Setting.NothingMuted"));
    }
}
