namespace Quandrel.RampartRaise.Content;

using Quandrel.Runtime;

/// <summary>
/// Whoever has lost every block while others shoot at him can hardly win any more. Their archers then aim better, and let it be over soon; but a
/// single new block is cover again.
/// </summary>
public sealed class Siege : Component
{
    private const float SecondsPerUnit = .1f, Mercy = 12;

    private float _bareSince;
    private bool _hasBuilt, _wasBare;

    public required RampartRaiseEngine Engine { get; init; }

    protected override void OnUpdate()
    {
        bool isBare = !Engine.LevelForts.Exists(static fort => fort.Id == Sides.Player && fort.Blocks.Count > 0);
        _hasBuilt |= !isBare;
        if (isBare && !_wasBare) _bareSince = Clock.Time;
        _wasBare = isBare;
        float pace = isBare && _hasBuilt && Clock.Time - _bareSince > Mercy ? SecondsPerUnit : Archers.SecondsPerUnit;
        foreach (var archer in Engine.Archers)
            if (archer.Id != Sides.Player) archer._characterTargetFlySpeed = pace;
    }
}
