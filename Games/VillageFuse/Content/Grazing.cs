namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lives on a piece of land and hops about; whenever something is put there or said over it, it goes, and comes back later.</summary>
internal sealed class Grazing : Component
{
    private const float BetweenLooks = .1f, Pace = 10, MakesRoom = 30, HopHeight = .22f, HopsPerSecond = 2.2f, Rest = 3.4f, Nod = 8;

    /// <summary>From words to whoever would look out from behind them.</summary>
    private const float Words = 1.3f;

    private static readonly Vector3Int[] Sides = [new(1, 0, 0), new(-1, 0, 0), new(0, 0, 1), new(0, 0, -1)];

    private float nextLook, size;
    private bool isFree;

    public required VillageFuseBlock Land { get; init; }

    /// <summary>Tells it from its neighbours, or all would hop at once.</summary>
    public required int Number { get; init; }

    protected override void OnUpdate()
    {
        if (Clock.Time >= nextLook)
        {
            nextLook = Clock.Time + BetweenLooks;
            isFree = Land.Engine != null && !Land.Sunken
                && Land.Engine.GetBlock(Land.Coordinates + VillageFuseEngine.Up, onlyActive: true) == null && !IsInTheWay(Land.Engine)
                && !IsBelowWords(Land.Engine.TalkingCharacter);
        }

        size = size.Nearing(isFree ? 1 : 0, isFree ? Pace : MakesRoom);
        Transform.LocalScale = new(size);
        float time = (Clock.Time + Number * .9f) % Rest * HopsPerSecond;
        float hop = time < 2 ? MathF.Abs(MathF.Sin(time * MathF.PI)) : 0;
        Transform.LocalPosition = Transform.LocalPosition with { Y = hop * HopHeight };
        Transform.LocalAngles = Transform.LocalAngles with { X = time < 2 ? 0 : Nod * MathF.Sin(time * 2) };
    }

    private bool IsBelowWords(VillageFuseCharacter? speaker) =>
        speaker != null && Vector3.Distance(speaker._speechBubbleAnchor.Position, Transform.Position) < Words;

    /// <summary>Behind a house one would see half of it, and before one it would stand in the door.</summary>
    private bool IsInTheWay(VillageFuseEngine engine) => Array.Exists(Sides, side =>
        engine.GetBlock(Land.Coordinates + VillageFuseEngine.Up + side, onlyActive: true) is { } next && next.House != null);
}
