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

    /// <summary>From farther away nobody reads its number, which would only lie behind those on the screen.</summary>
    private const float LegibleFrom = 62;

    protected override void OnUpdate()
    {
        if (Object.Find("Text/Power") is not { } number || Stage.Current.Focus is not { } focus) return;
        bool isNear = Transform.Position.Z - focus.Z < LegibleFrom;
        if (number.ActiveSelf != isNear) number.SetActive(isNear);
    }

    protected override void OnCreated()
    {
        int number = Object.SiblingIndex / 2;       // ground and wall in turn
        var colour = Colours[number % Colours.Length];
        Look.Colour = colour;
        Monster.LocalPosition = new((number % 2 * 2 - 1) * Aside, SprintMeshes.WallHeight, 0);
        Block.destructionEffect = SprintEffects.WallBurst(colour);
    }
}
