/*
 * Pins down helpers for events, observed values, saved collections, deep copies and field paths.
 * Every test builds its own objects and needs no running game; Person serves the last one as a
 * sample with a nested collection and a reference that can close a circle.
 */
using GameBase;

namespace Game.Tests;

public sealed class CollectionTests
{
    private sealed class Person
    {
        public string Name = "";
        public Person? Friend;
        public Dictionary<string, List<int>> Scores = [];
    }

    [Fact]
    public void Handlers_run_in_order_and_changes_count_from_the_next_time()
    {
        var (events, told) = (new TEventDispatcher<object>(), new List<string>());
        events.AddEventListener("go", First);
        events.AddEventListener("go", Second);
        // First takes Second off during this call, yet Second is still told 1; the removal counts
        // from the next call.
        events.DispatchEvent("go", this, 1);
        events.DispatchEvent("go", this, 2);
        events.RemoveEventListener("go", First);
        // Removing a handler that is already gone must do no harm, and the call with 3 then
        // reaches nobody.
        events.RemoveEventListener("go", First);
        events.DispatchEvent("go", this, 3);
        Assert.Equal(["first 1", "second 1", "first 2"], told);

        void First(object sender, object? value)
        {
            told.Add($"first {value}");
            events.RemoveEventListener("go", Second);
        }

        void Second(object sender, object? value) => told.Add($"second {value}");
    }

    [Fact]
    public void A_notifier_tells_changes_and_the_present_state()
    {
        var (value, told) = (new TSimpleNotifier<int>(3), new List<(int, int)>());
        value.Value = 5;
        // A new listener is told at once, with the present value and the one before: 5 and 3.
        // Setting 5 again tells nothing.
        value.AddEventListener((now, last) => told.Add((now, last)));
        value.Value = 5;
        value.Value = 7;
        Assert.Equal([(5, 3), (7, 5)], told);
    }

    [Fact]
    public void Saved_collections_keep_their_order()
    {
        var stack = new UStack<int>();
        foreach (var i in (int[])[1, 2, 3]) stack.Push(i);
        stack.OnBeforeSerialize();
        // The array begins with the top of the stack. Filling the cleared stack from it must turn
        // the order round again, or Peek would give 1.
        Assert.Equal([3, 2, 1], stack._SerialArray!);
        stack.Clear();
        stack.OnAfterDeserialize();
        Assert.Equal((3, "3\n2\n1\n"), (stack.Peek(), stack.GetGUIString()));

        // One key without a value: the lengths differ, so the dictionary stays empty instead of
        // throwing.
        var broken = new UDictionary<int, string> { _SerialKeys = [1], _SerialValues = [] };
        broken.OnAfterDeserialize();
        Assert.True(broken.Count == 0 && broken._SerialKeys is not null);
    }

    [Fact]
    public void A_deep_copy_shares_nothing_and_keeps_circles()
    {
        var anna = new Person { Name = "Anna", Scores = { ["a"] = [1, 2] } };
        anna.Friend = new Person { Name = "Ben", Friend = anna };
        var copy = CloneUtility.DeepClone(anna);
        copy.Scores["a"].Add(3);
        copy.Friend!.Name = "Bo";
        Assert.Equal((2, "Ben"), (anna.Scores["a"].Count, anna.Friend.Name));
        // The circle must close within the copy; leading back to anna would mean a shared object.
        Assert.Same(copy, copy.Friend.Friend);
        Assert.Equal("Friend.Name", DebugUtil.GetFieldPath<Person, string>(p => p.Friend!.Name));
    }
}
