/*
 * Listens to the sounds the game starts and checks that mall music and street noise come when they
 * should and do not start twice. A handler on Started collects cues while scripted taps and
 * scrolling change the page.
 */
namespace Game.Tests;

public sealed class MallMusicTests() : HomeGame("mall")
{
    [Fact]
    public void The_mall_has_its_music_as_long_as_its_tab_is_chosen()
    {
        List<string> tunes = [];
        game.App.Sounds.Started += cue =>
        {
            if (cue.IsTune) tunes.Add(cue.Name);
        };
        game.Play("tap DodOvavBtn, wait 1");
        // The tab is already active, so saying so again must not start the tune anew.
        DodOvavSound.SetMallTabActive(true, isMallUnlocked: true);
        Assert.Equal(["tunes/mall"], tunes);
        game.Play("tap HomeBtn, wait 1");
        Assert.Equal(2, tunes.Count);
        Assert.NotEqual("tunes/mall", tunes[^1]);

        // A level that starts from the mall brings its own.
        game.Play("tap DodOvavBtn, wait 1");
        DodOvavSound.PrepareForMatchEntry();
        // After PrepareForMatchEntry, leaving the tab starts no tune; the third is the mall's own
        // from the second visit.
        DodOvavSound.SetMallTabActive(false, isMallUnlocked: true);
        Assert.Equal(3, tunes.Count);
    }

    [Fact]
    public void The_street_is_heard_when_it_comes_into_sight()
    {
        var heard = 0;
        Apply("mall 107 3");
        game.App.Sounds.Started += cue => heard += cue.Name == "effects/street" ? 1 : 0;
        game.Play("tap DodOvavBtn, wait 1, mall-scroll 50, wait 1");
        Assert.Equal(0, heard);
        // Counts once on coming into sight; a small scroll or a return to the tab adds nothing.
        game.Play("mall-scroll 0, wait 1, mall-scroll 2, wait 1");
        Assert.Equal(1, heard);
        game.Play("tap HomeBtn, wait 1, tap DodOvavBtn, wait 1");
        Assert.Equal(1, heard);
    }
}
