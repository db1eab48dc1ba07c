namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Plays on the water until land rises or a house comes close by, and is gone from then on.</summary>
internal sealed class Diving : Component
{
    private const float Room = 1.35f, BetweenLooks = .25f, Seconds = .3f;

    private float nextLook;

    public required VillageFuseEngine Engine { get; init; }

    protected override void OnUpdate()
    {
        if (Clock.Time < nextLook) return;
        nextLook = Clock.Time + BetweenLooks;
        var here = Transform.Position;
        foreach (var block in Engine.Blocks)
        {
            bool isInTheWay = (block.Ground && !block.Sunken) || (block.House != null && block.Object.IsActive);
            if (!isInTheWay || Vector3.Distance(here, block.Transform.Position with { Y = here.Y }) > Room) continue;
            Enabled = false;
            Transform.TweenScale(0, Seconds);
            return;
        }
    }
}
