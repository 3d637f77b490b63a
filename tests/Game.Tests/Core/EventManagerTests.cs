/*
 * Checks the order and the registration rules of the event bus with three listeners that write
 * their letter into a shared list. Notify clears the list, sends one event and returns the letters
 * in the order heard. The during action runs inside B, so a test can change the registrations in
 * the middle of a call.
 */
namespace Game.Tests;

public sealed class EventManagerTests : IDisposable
{
    private const int Id = Constant.Event.UserDataCoinChangeNotify;

    private readonly HeadlessHost host = new();
    private readonly List<string> heard = [];
    private Action? during;

    private static EventManager Bus => EventManager.Instance;

    private void A(object?[]? args) => heard.Add("A");

    private void B(object?[]? args)
    {
        heard.Add("B");
        during?.Invoke();
    }

    private void C(object?[]? args) => heard.Add("C");

    private string Notify()
    {
        heard.Clear();
        Bus.NotifyEvent(Id, 1);
        return string.Concat(heard);
    }

    private void Listen()
    {
        Bus.AddEventListener(Id, A);
        Bus.AddEventListener(Id, B);
        Bus.AddEventListener(Id, C);
    }

    [Fact]
    public void The_last_registered_hears_first()
    {
        Listen();
        Assert.Equal("CBA", Notify());
    }

    [Fact]
    public void A_second_registration_is_refused_and_told()
    {
        Listen();
        Bus.AddEventListener(Id, A);
        Assert.Equal("CBA", Notify());
        Assert.Equal(1, host.App.Log.Errors);
    }

    [Fact]
    public void Listeners_may_come_and_go_while_they_are_called()
    {
        Listen();
        during = () =>
        {
            // C has been heard and A has not. A is dropped at once, and C, though added again,
            // isn't called a second time in this round.
            Bus.RemoveEventListener(Id, A);
            Bus.RemoveEventListener(Id, C);
            Bus.AddEventListener(Id, C);
        };
        Assert.Equal("CB", Notify());
        during = null;
        Assert.Equal("CB", Notify());
    }

    public void Dispose() => host.Dispose();
}
