namespace Quandrel.RampartRaise.Content;

using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Lets the player be seen behind whatever has been built by now. A tower goes as a whole, with who stands on it and what is to be built on it: half
/// of it would be a bare box.
/// </summary>
public sealed class FortsSeenThrough : Component
{
    private const float BetweenLooks = .15f, AroundVictor = 2.3f;

    /// <summary>So far beside him something still hides the player.</summary>
    public const float Beside = .75f;

    private List<Component> _tall = [];
    private float _next;

    public required RampartRaiseEngine Engine { get; init; }
    public required Lookout View { get; init; }

    protected override void OnUpdate()
    {
        if (Engine.HasEnded) View.Aside = AroundVictor;        // seen from near by, a tower beside him would fill the picture
        if (Clock.Time < _next) return;
        _next = Clock.Time + BetweenLooks;
        List<Component> tall = [.. Engine.LevelForts.SelectMany(PartsOf), .. Engine.Archers];
        if (tall.SequenceEqual(_tall)) return;
        _tall = tall;
        View.Hiding = [.. tall.GroupBy(static thing => (MathF.Round(thing.Transform.Position.X), MathF.Round(thing.Transform.Position.Z)))
            .Select(static column => (column.MaxBy(static thing => thing.Transform.Position.Y)!.Transform, LooksOf(column)))
            .Where(static column => column.Item2.Count > 0)];
    }

    private static List<MeshRenderer> LooksOf(IEnumerable<Component> column) =>
        [.. column.SelectMany(static thing => thing.Object.GetAllInChildren<MeshRenderer>(includeInactive: true))];

    private static IEnumerable<Component> PartsOf(RampartRaiseFort fort) =>
        [.. fort.Blocks, .. fort.Object.GetAllInChildren<Collector>(), fort.Object.Find("Repair")!.Require<MeshRenderer>()];
}
