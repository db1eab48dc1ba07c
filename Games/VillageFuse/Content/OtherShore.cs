namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Keeps the home shore just beyond the island, where one sees both, however far the land and its houses reach.</summary>
public sealed class OtherShore : Component
{
    private const float Strait = 1.05f, Least = 2.2f, Pace = 1.5f, BetweenLooks = .25f;

    /// <summary>The first village has many storeys, behind which there must be water to be seen, too.</summary>
    private const float StraitBehindTowers = 2.5f;

    private static readonly Quaternion Heading = Angles3.ToRotation(0, BoardScene.Heading, 0);

    private float nextLook, beyond;
    private bool isPlaced;

    public required VillageFuseEngine Engine { get; init; }

    /// <summary>Where it steps back, the shore grows; none: it never does.</summary>
    internal Overview? View { get; init; }

    protected override void OnUpdate()
    {
        float size = View == null ? 1 : View.Share;
        if (size == 0) return;
        if (Clock.Time >= nextLook)
        {
            nextLook = Clock.Time + BetweenLooks;
            beyond = FindEnd() + (View == null ? StraitBehindTowers : Strait);
        }

        var place = Vector3.Transform(new(0, 0, beyond), Heading) with { Y = Transform.Position.Y };
        Transform.Position = isPlaced ? Transform.Position.Nearing(place, Pace) : place;
        Transform.LocalScale = new(isPlaced ? Transform.LocalScale.X.Nearing(size, Pace) : size);
        isPlaced = true;
    }

    /// <summary>Land that can be raised soon is part of the island.</summary>
    private float FindEnd()
    {
        float end = Least;
        foreach (var block in Engine.Blocks)
            if (block.House != null || (block.Ground && (!block.Sunken || block.UnlockLevel <= Engine.PlayerLevel + 1)))
                end = MathF.Max(end, Vector3.Transform(block.Transform.Position, Quaternion.Conjugate(Heading)).Z);
        return end;
    }
}
