/*
 * Brings a starting game to a given form, across a download that may or may not happen, and builds
 * the store of a player who has already finished the guide.
 */
namespace Game.Tests;

/// <summary>What tests of the start wait for.</summary>
internal static class StartSteps
{
    /// <summary>The one form of that class, when it has come and stands still.</summary>
    public static T Await<T>(this GameHost game) where T : GuiForm
    {
        // Stops early at a download, since that depends on real time: the next line then steps
        // frames while the clock on the wall runs, and only afterwards does the limit of 120 apply
        // again to the rest of the start.
        game.Host.RunUntil(static () => IsOpen() || Downloads(), 120);
        game.Host.Await(static () => IsOpen() || !Downloads());
        Assert.True(game.Host.RunUntil(IsOpen, 120), $"No {typeof(T).Name} opens.");
        game.Host.Run(.5f);
        return Assert.Single(GameEntry.UI.GetForms<T>());

        static bool IsOpen() => GameEntry.UI.GetForms<T>().Length > 0;
        static bool Downloads() => GameEntry.Procedure.IsCurrent<ProcedureUpdateResources>();
    }

    public static void AwaitHome(this GameHost game) => game.Await<MainPageUI>();

    public static Store ReturningPlayer(UserModel.Status status = UserModel.Status.DressUp)
    {
        var store = new Store();
        store.SetString("UserProxy",
            SavedRecord.Write(new UserModel { status = status, newUserGuideStatus = NewPlayerGuideStep.Completed }));
        store.SetBool(Constant.Setting.EULA, true);
        return store;
    }
}
