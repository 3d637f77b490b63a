/*
 * Checks how the home screen treats forms that open by themselves compared with those the player
 * asks for. Opening a form inside UI.OpenInTurn marks it as unasked: it waits in CacheUIInfo until
 * home is calm, and then one comes at a time. The same call made outside OpenInTurn counts as the
 * player's wish and goes ahead of whatever is waiting. The tests fill that queue in different
 * situations and watch what stays in it as frames pass.
 */
namespace Game.Tests;

/// <summary>Every form, asked for by nobody, at every moment that belongs to something else.</summary>
public sealed class HomeGateTests : HomeGame
{
    private static UIComponent UI => GameEntry.UI;

    /// <summary>
    /// Built anew on each read, so a test that compares two moments has to keep the first result.
    /// </summary>
    private static UIFormType[] Waiting => [.. UI.CacheUIInfo.Select(static waiting => (UIFormType)waiting.uiType)];

    private static void AskForEverything() => UI.OpenInTurn(static () =>
    {
        // Rows whose asset is not in the asset table are passed over, since there is nothing to
        // open for them.
        foreach (var row in GameEntry.DataTable.Rows<DRUIForm>())
            if (AssetTable.AssetInfoByAssetID(row.Id) is not null) UI.OpenUIForm(row.Id);
    });

    [Theory]
    [InlineData("", "enter-story")]
    [InlineData("chapter 4, tasks 10", "tap TaskBtn, until ChapterFinishRewardDialog")]
    [InlineData("chapter 4, tasks 10", "tap TaskBtn, claim-gift")]
    [InlineData("chapter 10, tasks 7, coins 5000", "task, until ParticleObj")]
    [InlineData("", "start-task")]
    [InlineData("", "start-task, look 1, keep-look, until TaskFeedBack")]
    [InlineData("chapter 6, tasks 6, coins 900", "start-task")]
    [InlineData("chapter 7, tasks 6", "tap DressEnterBtn, wait 1")]
    [InlineData("", "start")]
    [InlineData("level 130", "tap TileThemeBtn")]
    [InlineData("level 130", "tap DodOvavBtn")]
    [InlineData("", "tap SettingBtn")]
    [InlineData("", "teach DodOvavBtn 31423")]
    public void Nothing_that_comes_unasked_disturbs(string situation, string acts)
    {
        StartAs(situation);
        game.Play(acts);
        AskForEverything();
        var waiting = Waiting;
        // Without this check an empty queue would equal itself below and prove nothing.
        Assert.NotEmpty(waiting);
        Host.Run(1);
        // Compares order as well as content: within a second no form may have opened, dropped out
        // or changed places.
        Assert.Equal(waiting, Waiting);
    }

    [Fact]
    public void At_a_calm_home_it_comes_one_after_another_and_whatever_the_player_opens_goes_first()
    {
        UI.OpenInTurn(static () =>
        {
            UI.OpenUIForm(UIFormType.LuckySpinDialog);
            UI.OpenUIForm(UIFormType.SettingUI);
        });
        Host.Step();
        // One frame lets the first form out and only that one; the settings wait until it has
        // closed.
        Assert.Equal([UIFormType.SettingUI], Waiting);
        UI.CloseUIForm(UIFormType.LuckySpinDialog);
        // Opened before the next frame, so the player's form takes the moment in which the
        // settings would have come.
        UI.OpenUIForm(UIFormType.RefillLiveDialog);
        Host.Run(1);
        Assert.Equal([UIFormType.SettingUI], Waiting);
        UI.CloseUIForm(UIFormType.RefillLiveDialog);
        Host.Step();
        Assert.True(IsOpen(UIFormType.SettingUI));
    }

    [Fact]
    public void What_the_player_has_opened_meanwhile_does_not_come_again()
    {
        game.Play("tap SettingBtn");
        UI.OpenInTurn(static () =>
        {
            UI.OpenUIForm(UIFormType.SettingUI);
            UI.OpenUIForm(UIFormType.LuckySpinDialog);
        });
        // The settings are already open, so asking for them again leaves nothing in the queue.
        Assert.Equal([UIFormType.LuckySpinDialog], Waiting);
        // Asked for directly, the form opens at once and its waiting request goes, or it would
        // appear a second time later.
        UI.OpenUIForm(UIFormType.LuckySpinDialog);
        Assert.Empty(Waiting);
    }

    [Theory]
    [InlineData("Race", UIFormType.PopularityRaceStartDialog)]
    [InlineData("Storm", UIFormType.StreakStormStartDialog)]
    [InlineData("Baby", UIFormType.BabyCareStartDialog)]
    public void An_invitation_that_waits_goes_with_its_event(string turn, UIFormType invitation)
    {
        StartAs($"level 45, day 3, daily, turn {turn}");
        Host.Step();
        Assert.Contains(invitation, Waiting);
        // Moves the clock five days on, past the event, so the invitation must leave the queue
        // without ever being shown.
        Apply("later 5d");
        Host.Step();
        Assert.DoesNotContain(invitation, Waiting);
    }
}
