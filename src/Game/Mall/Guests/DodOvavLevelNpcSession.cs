namespace LumoGame;

/// <summary>
/// The stamps of the guests who visit one level: three for each of two draws, waiting, on a candy or collected.
/// It knows neither the board nor the mall's record.
/// </summary>
public sealed class DodOvavLevelNpcSession
{
    public const int DrawCount = 2, QuotaPerDraw = 3, InitialStampCount = 1, RefillChancePercent = 30,
        StampsPerComponent = 2;

    private const string NoPair = "关卡角色必须包含两个抽取结果。", NoId = "角色ID无效。";

    public enum TokenState { Pending, Attached, Collected }

    private readonly int[] owners = new int[DrawCount * QuotaPerDraw];
    private readonly TokenState[] states = new TokenState[DrawCount * QuotaPerDraw];
    private readonly List<int> npcIds = new(DrawCount);
    private readonly Dictionary<int, int> collected = [], startAffection = [];
    private bool operationStarted, operationHasClear;
    private int stableGenerationBudget;

    /// <param name="assignment">Two draws, which may be the same guest.</param>
    public DodOvavLevelNpcSession(int levelId, IReadOnlyList<int>? assignment, Func<int, int> affection)
    {
        if (levelId < 1 || assignment is not { Count: DrawCount }) throw new ArgumentException(NoPair);
        LevelId = levelId;
        for (var token = 0; token < owners.Length; token++)
        {
            var id = owners[token] = assignment[token / QuotaPerDraw];
            if (id < 1) throw new ArgumentException(NoId);
            if (!collected.TryAdd(id, 0)) continue;
            npcIds.Add(id);
            startAffection[id] = affection(id);
        }
    }

    public int LevelId { get; }

    /// <summary>Whoever comes, each once.</summary>
    public IReadOnlyList<int> NpcIds => npcIds;

    /// <summary>The level is won: nothing is placed or collected any more, but stamps still come back.</summary>
    public bool Frozen { get; private set; }

    /// <summary>The level is over.</summary>
    public bool Closed { get; private set; }

    public int PendingCount => states.Count(static state => state == TokenState.Pending);

    public bool HasStableGenerationBudget => stableGenerationBudget > 0;

    /// <summary>"guest:stamps, …", for a win that may have to be booked without the level.</summary>
    public string CollectedText => string.Join(',', npcIds.Select(id => $"{id}:{collected[id]}"));

    /// <summary>How many stamps one guest has here.</summary>
    public int StampsPerGuest => owners.Length / npcIds.Count;

    /// <summary>The player takes a move or uses a tool.</summary>
    public void BeginOperation()
    {
        if (!Frozen)
        {
            operationStarted = true;
            operationHasClear = false;
        }
    }

    /// <summary>Something was cleared. The first time in each operation earns a chance for another stamp.</summary>
    public void RecordEffectiveClear()
    {
        if (Frozen || !operationStarted || operationHasClear) return;
        operationHasClear = true;
        stableGenerationBudget++;
    }

    public int ConsumeStableGenerationBudget()
    {
        var budget = Frozen ? 0 : stableGenerationBudget;
        stableGenerationBudget = 0;
        return budget;
    }

    /// <summary>Gives out the n-th waiting stamp, or −1.</summary>
    public int Attach(int pendingIndex)
    {
        if (Frozen || pendingIndex < 0) return -1;
        for (var token = 0; token < states.Length; token++)
        {
            if (states[token] != TokenState.Pending || pendingIndex-- > 0) continue;
            states[token] = TokenState.Attached;
            return token;
        }
        return -1;
    }

    public bool Collect(int token)
    {
        if (Frozen || !IsAttached(token)) return false;
        states[token] = TokenState.Collected;
        collected[owners[token]]++;
        return true;
    }

    /// <summary>Its candy has left the board uncollected, so it waits again.</summary>
    public void Return(int token)
    {
        if (!Closed && IsAttached(token)) states[token] = TokenState.Pending;
    }

    /// <summary>0 for a stamp that does not exist.</summary>
    public int GetNpcId(int token) => owners.ElementAtOrDefault(token);

    public int GetCollected(int npcId) => collected.GetValueOrDefault(npcId);

    public int GetStartAffection(int npcId) => startAffection.GetValueOrDefault(npcId);

    public void Freeze() => Frozen = true;

    public void Close() => Frozen = Closed = true;

    private bool IsAttached(int token) => states.ElementAtOrDefault(token) == TokenState.Attached;
}
