namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>
/// Gives every wall its colour, and the next place to its monster, left and right in turn. Whoever breaks through leaves a gap.
/// </summary>
internal sealed class WallFeel : Component
{
    public required Block Block { get; init; }
    public required MeshRenderer Look { get; init; }
    public required Transform Monster { get; init; }
    public required Rgba[] Colours { get; init; }
    public required float Aside { get; init; }

    /// <summary>Monsters turn to the middle, where somebody comes.</summary>
    private const float Turned = 14;

    protected override void OnCreated()
    {
        int place = Object.SiblingIndex / 2, side = place % 2 * 2 - 1;       // ground and wall in turn
        var colour = Colours[place % Colours.Length];
        Look.Colour = colour;
        Monster.LocalPosition = new(side * Aside, SprintMeshes.WallHeight, 0);
        Monster.LocalAngles = new(0, side * Turned, 0);
        Object.Find("Text/Power")!.Transform.LocalPosition -= Vector3.UnitX * (side * Aside);      // the wall is as strong everywhere
        Block.onDestruct += () => Leave(colour);
    }

    private void Leave(Rgba colour)
    {
        if (Scenes.Find<CharacterEngine>() is not { } row) return;
        var ground = Transform.Parent!.Object;
        ground.Add(new SceneObject("Broken Wall", Transform.LocalPosition) { new BrokenWall { Colour = colour, Row = row } });
    }
}
