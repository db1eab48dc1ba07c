namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>
/// Gives every wall its colour, and the next place to its monster, left and right in turn; a friend cheers on the other side. Whoever breaks
/// through leaves a gap.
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

    private const float FriendAside = 1.9f, FriendBefore = 1.5f, FriendSize = 1.5f;

    /// <summary>Straight below its monster a number would lie behind the cap of whoever comes.</summary>
    private const float NumberAside = .35f;

    private SceneObject? friend;

    protected override void OnCreated()
    {
        int place = Object.SiblingIndex / 2, side = place % 2 * 2 - 1;       // ground and wall in turn
        var colour = Colours[place % Colours.Length];
        Look.Colour = colour;
        Monster.LocalPosition = new(side * Aside, SprintMeshes.WallHeight, 0);
        Monster.LocalAngles = new(0, side * Turned, 0);
        friend = Runners.Fan(place);
        friend.Transform.LocalPosition = new(-side * FriendAside, 0, -FriendBefore);
        friend.Transform.LocalAngles = new(0, 180 + side * Turned, 0);
        friend.Transform.LocalScale *= FriendSize;
        Object.Add(friend);
        Object.Find("Text/Power")!.Transform.LocalPosition += Vector3.UnitX * (side * NumberAside);
        Block.onDestruct += () => Leave(colour);
    }

    private void Leave(Rgba colour)
    {
        if (Scenes.Find<CharacterEngine>() is not { } row) return;
        var ground = Transform.Parent!.Object;
        friend!.SetParent(ground);      // and cheers on
        ground.Add(new SceneObject("Broken Wall", Transform.LocalPosition) { new BrokenWall { Colour = colour, Row = row } });
    }
}
