namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Keeps the neighbouring town just beyond the island, where one sees both, however far the land and its houses reach.</summary>
internal sealed class OtherShore : Component
{
    private const float Strait = 1.38f, Doorstep = 1.5f, Least = 3.2f, Pace = 1.5f, BetweenLooks = .25f;

    private float nextLook, beyond = Least;
    private bool isPlaced;

    public required VillageFuseEngine Engine { get; init; }

    /// <summary>How far to the right of the island's middle.</summary>
    public required float Aside { get; init; }

    protected override void OnUpdate()
    {
        var turn = Angles3.ToRotation(0, BoardScene.Heading, 0);
        if (Clock.Time >= nextLook)
        {
            nextLook = Clock.Time + BetweenLooks;
            beyond = Least;
            float strait = Strait + Doorstep * Transform.LocalScale.X;
            foreach (var block in Engine.Blocks)
                if (block.Ground && !block.Sunken || block.House != null)
                    beyond = MathF.Max(beyond, Vector3.Transform(block.Transform.Position, Quaternion.Conjugate(turn)).Z + strait);
        }

        var place = Vector3.Transform(new(Aside, 0, beyond), turn) with { Y = Transform.Position.Y };
        Transform.Position = isPlaced ? Transform.Position.Nearing(place, Pace) : place;
        isPlaced = true;
    }
}
