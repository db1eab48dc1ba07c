namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>
/// What somebody leaves of a wall: bricks that fly aside, and a gap in it. The gap is shown to those who look back from the goal; on the way
/// there it would only pass by at the edge of the picture.
/// </summary>
internal sealed class BrokenWall : Component
{
    private const float Aside = 1.9f, Height = .6f, Forward = 50, Outward = 52;
    private const int Bricks = 9;

    private readonly SceneObject gap = new("Gap", active: false);

    public required Rgba Colour { get; init; }
    public required CharacterEngine Row { get; init; }

    protected override void OnCreated()
    {
        gap.Add(SprintMeshes.BrokenWall.Drawn(Colour));
        Object.Add(gap);
        var style = SprintEffects.Bricks(Colour);
        foreach (int side in SprintMeshes.Sides)
            Object.Add(new SceneObject("Bricks", new Vector3(side * Aside, Height, Height), new(Forward, 0, -side * Outward))
            {
                new Particles { Style = style, Burst = Bricks },
            });
    }

    protected override void OnUpdate()
    {
        if (Row.IsLevelEnd && !gap.ActiveSelf) gap.SetActive(true);
    }
}
