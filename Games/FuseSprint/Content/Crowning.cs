namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Puts its object onto the head of whoever sits on the last wall, and there it stays when he is hurled away.</summary>
internal sealed class Crowning : Component
{
    /// <summary>Between the horns: a share of the whole height.</summary>
    private const float Head = .73f;

    private const float Size = 1.25f;

    public required Transform Monster { get; init; }

    protected override void OnUpdate()
    {
        if (Monster.Object.GetInChildren<MeshRenderer>() is not { } look) return;
        Object.SetParent(look.Object, keepWorld: false);
        (Transform.LocalPosition, Transform.LocalScale) = (new(0, look.Mesh!.Size.Y * Head, 0), new(Size));
        Enabled = false;
    }
}
