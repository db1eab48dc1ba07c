namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A ring where a tap would lead at this moment: white on whatever carries, red on the floor.</summary>
internal sealed class LandingMark : Component
{
    private const float Size = .8f, Above = .04f;

    public required SomerHopPlayer Rules { get; init; }
    public required MeshRenderer Ring { get; init; }

    protected override void OnLateUpdate()
    {
        CastHit hit = default;
        bool isSeen = !Rules.GameOver && Rules.CurrentJumpCount < Rules._jumpMaxCount && Rules.FindLanding(out hit);
        Transform.LocalScale = new(isSeen ? Size * (1 + .06f * MathF.Sin(Clock.Time * 7)) : 0);
        if (!isSeen) return;
        Transform.Position = hit.Point + new Vector3(0, Above, 0);
        Ring.Colour = hit.Object.Layer == Layers.Ground ? Palette.Red : Palette.White;
    }
}
