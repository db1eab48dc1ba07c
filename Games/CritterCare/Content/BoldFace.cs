namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Whether a boar rears or is thrown back, it keeps its face to us, the snout below the eyes. Only who runs away doesn't.</summary>
internal sealed class BoldFace : Component
{
    private const float Share = .8f, Pace = 9;

    /// <summary>Degrees by which it lowers its chin from where we are.</summary>
    private static readonly Quaternion Chin = Angles3.ToRotation(12, 0, 0);

    private float _turned;

    public required Transform Head { get; init; }

    protected override void OnLateUpdate()
    {
        var toUs = Stage.Current.Camera.Position - Head.Position;
        _turned = _turned.Nearing(Vector3.Dot(Transform.Forward, toUs with { Y = 0 }) > 0 ? Share : 0, Pace);
        Head.Rotation = Quaternion.Slerp(Head.Rotation, Angles3.Look(toUs) * Chin, _turned);
    }
}
