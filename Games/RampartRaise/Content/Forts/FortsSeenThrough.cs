namespace Quandrel.RampartRaise.Content;

using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Lets the player be seen behind whatever has been built by now. Who stands on it goes with it, or he would float in the air.
/// </summary>
public sealed class FortsSeenThrough : Component
{
    private List<Component> _tall = [];

    public required RampartRaiseEngine Engine { get; init; }
    public required Lookout View { get; init; }

    protected override void OnUpdate()
    {
        List<Component> tall = [.. Engine.LevelForts.SelectMany(static fort => fort.Blocks), .. Engine.Archers];
        if (tall.SequenceEqual(_tall)) return;
        _tall = tall;
        View.Hiding = [.. tall.Select(static thing => (thing.Transform, thing.Object.GetAllInChildren<MeshRenderer>()))
            .Where(static thing => thing.Item2.Count > 0)];
    }
}
