namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Runtime;
using Slide;

/// <summary>
/// Goes where the finger drags it, across the flume. The rim holds it back for a moment: nobody leaves by mistake, and whoever pulls on
/// flies. It never lets go up the slope, where nothing would catch him, nor where the flume itself bends below his way: for the first second
/// nothing does, and he would sink through it. Who has never flown is held wherever no arrow points over the rim.
/// </summary>
public sealed class Grip : Component
{
    private const float UnitsAcross = 10, Hold = .9f, Beyond = .5f;

    /// <summary>Who has just landed is still turning in his mind.</summary>
    private const float Settling = .5f;

    private const float MostUphill = -.3f;

    /// <summary>A flyer's way is looked at from the moment when he is clear of the rim until something may catch him.</summary>
    private const float FirstLook = .15f, LastLook = 1.05f;

    private float finger;
    private RiderFeel feel = null!;
    private ShortCut shortCut = null!;

    public required SlidePlayerController Rider { get; init; }

    protected override void OnStarted() =>
        (feel, shortCut) = (Rider.Object.Require<RiderFeel>(), Rider.Object.Require<ShortCut>());

    protected override void OnUpdate()
    {
        if (Rider.flying || !Rider.active || Rider.time <= Settling) finger = 0;
        var pointer = Input.Pointer;
        if (pointer.IsHeld && !pointer.IsPressed) finger += pointer.Delta.X / GameView.Width * UnitsAcross;
        const float rim = Flume.HalfWidth - .25f;
        finger = Math.Clamp(finger, -rim - Hold - Beyond, rim + Hold + Beyond);
        float far = MathF.Abs(finger);
        int side = MathF.Sign(finger);
        bool isOpen = (feel.Catches > 0 || shortCut.IsOpen)
            && Rider.follower.Transform.Right.Z * side > MostUphill && (far < rim + Hold || IsClear(side));
        Transform.LocalPosition = new(MathF.CopySign(far < rim + Hold || !isOpen ? MathF.Min(far, rim) : Flume.HalfWidth + Beyond, finger), 0, 0);
    }

    /// <summary>Straight ahead, he would not fly through the flume.</summary>
    private bool IsClear(int side)
    {
        var seat = Rider.follower.Transform;
        var start = Rider.Transform.Position + seat.Right * (side * (Flume.HalfWidth + Beyond) - Rider.Transform.LocalPosition.X);
        var way = Vector3.Normalize(seat.Forward with { Y = 0 }) * Rider.flySpeed - Vector3.UnitY * Rider.fallSpeed;
        return !Physics.Raycast(start + way * FirstLook, way, out _, way.Length() * (LastLook - FirstLook), Rider.layerMask);
    }
}
