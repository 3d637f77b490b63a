/*
 * Checks how long singletons live and to whom they belong. The nested classes are bare specimens
 * of the four singleton bases, and the host field gives each test a fresh game of its own.
 * Instances are looked up through the game entered last, so a test can nest a second host and then
 * go back to the first.
 */
namespace Game.Tests;

public sealed class SingletonTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    private sealed class Manager : MonoSingleton<Manager>
    {
        public int State;
    }

    private sealed class Other : MonoSingleton<Other>;

    private sealed class Plain : Singleton<Plain>;

    private sealed class Locked : TSingleton<Locked>
    {
        private Locked() { }
    }

    private sealed class Open : TSingleton<Open>;

    private sealed class Placed : Common.SingletonObj<Placed>;

    [Fact]
    public void A_component_manager_is_made_anew_after_its_node_was_destroyed()
    {
        var first = Manager.Instance;
        first.State = 5;
        Assert.Same(first, Manager.Instance);
        Assert.NotSame(first.Node, Other.Instance.Node);
        first.Node.Destroy();
        // State was 5 on the destroyed manager, so 0 proves a new object and not a revived one.
        Assert.Equal(0, Manager.Instance.State);
        Assert.Equal("Manager", Manager.Instance.Node.Name);
    }

    [Fact]
    public void Each_game_has_its_own_instances()
    {
        object[] first = [Manager.Instance, Plain.Instance, Locked.Instance];
        Assert.Equal(first, [Manager.Instance, Plain.Instance, Locked.Instance]);
        using (new HeadlessHost())
        {
            Assert.False(Plain.HasInstance());
            Assert.DoesNotContain(Manager.Instance, first);
            Assert.DoesNotContain(Plain.Instance, first);
            Assert.DoesNotContain(Locked.Instance, first);
        }
        // The first game has to be entered again before its instances can be found; they are then
        // the same objects as before.
        host.App.Enter();
        Assert.Equal(first, [Manager.Instance, Plain.Instance, Locked.Instance]);
    }

    [Fact]
    public void A_locked_singleton_refuses_a_public_constructor_every_time()
    {
        // The second round shows that a failed first try leaves no instance behind and throws the
        // same exception type again.
        for (var i = 0; i < 2; i++)
            Assert.StartsWith("Open has at least one",
                Assert.Throws<InvalidOperationException>(() => Open.Instance).Message);
    }

    [Fact]
    public void A_second_placed_singleton_removes_itself()
    {
        var first = new Node("placed").Add<Placed>();
        var second = new Node("again").Add<Placed>();
        Assert.False(second.Alive());
        Assert.Same(first, Placed.Instance);
    }
}
