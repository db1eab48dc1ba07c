namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// A ring where a tap would lead at this moment: green on whatever carries, red on the floor. There a second one rises out of it, so that the
/// warning is seen behind furniture, too.
/// </summary>
internal sealed class LandingMark : Component
{
    private const float Size = .95f, Above = .04f, AlarmHeight = 2, AlarmsPerSecond = 1.1f;

    public required SomerHopPlayer Rules { get; init; }
    public required MeshRenderer Ring { get; init; }
    public required MeshRenderer Alarm { get; init; }

    protected override void OnStarted() => Alarm.Colour = Palette.Red;

    protected override void OnLateUpdate()
    {
        CastHit hit = default;
        bool isSeen = !Rules.GameOver && Rules.CurrentJumpCount < Rules._jumpMaxCount && Rules.FindLanding(out hit);
        Transform.LocalScale = new(isSeen ? Size * (1 + .06f * MathF.Sin(Clock.Time * 7)) : 0);
        if (!isSeen) return;
        Transform.Position = hit.Point + new Vector3(0, Above, 0);
        bool isFloor = hit.Object.Layer == Layers.Ground;
        Ring.Colour = isFloor ? Palette.Red : Palette.Leaf;
        float rise = Clock.Time * AlarmsPerSecond % 1;
        Alarm.Transform.LocalPosition = new(0, rise * AlarmHeight, 0);
        Alarm.Transform.LocalScale = new(isFloor ? 1 - rise * rise : 0);
    }
}
