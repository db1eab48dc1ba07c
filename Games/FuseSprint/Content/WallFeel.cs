namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Gives every wall its colour and the next place to its monster, left and right in turn, and lets it burst in that colour.</summary>
internal sealed class WallFeel : Component
{
    public required Block Block { get; init; }
    public required MeshRenderer Look { get; init; }
    public required Transform Monster { get; init; }
    public required Rgba[] Colours { get; init; }
    public required float Aside { get; init; }

    protected override void OnCreated()
    {
        int number = Object.SiblingIndex / 2;       // ground and wall in turn
        var colour = Colours[number % Colours.Length];
        Look.Colour = colour;
        Monster.LocalPosition = new((number % 2 * 2 - 1) * Aside, SprintMeshes.WallHeight, 0);
        Block.destructionEffect = SprintEffects.WallBurst(colour);
    }
}
