namespace Quandrel.Sliding;

using Quandrel.Runtime;
using Slide;

/// <summary>
/// Goes where the finger drags it, across the flume. The rim holds it back for a moment: nobody leaves by mistake, and whoever pulls on
/// flies. It never lets go up the slope, where nothing would catch him.
/// </summary>
public sealed class Grip : Component
{
    private const float UnitsAcross = 10, Hold = .9f, Beyond = .5f;

    /// <summary>Who has just landed is still turning in his mind.</summary>
    private const float Settling = .5f;

    private const float MostUphill = -.3f;

    private float finger;

    public required SlidePlayerController Rider { get; init; }

    protected override void OnUpdate()
    {
        if (Rider.flying || !Rider.active || Rider.time <= Settling) finger = 0;
        var pointer = Input.Pointer;
        if (pointer.IsHeld && !pointer.IsPressed) finger += pointer.Delta.X / GameView.Width * UnitsAcross;
        const float rim = Flume.HalfWidth - .25f;
        finger = Math.Clamp(finger, -rim - Hold - Beyond, rim + Hold + Beyond);
        float far = MathF.Abs(finger);
        bool isOpen = Rider.follower.Transform.Right.Z * MathF.Sign(finger) > MostUphill;
        Transform.LocalPosition = new(MathF.CopySign(far < rim + Hold || !isOpen ? MathF.Min(far, rim) : Flume.HalfWidth + Beyond, finger), 0, 0);
    }
}
