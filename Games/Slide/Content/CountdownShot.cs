namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Runtime;
using Slide;

/// <summary>
/// Shows his face as he leaps in and while they count, then swings round beside him until it stands where the ride is seen from.
/// </summary>
public sealed class CountdownShot : Component
{
    private const float Watches = 1.3f, Swings = 1.5f;

    /// <summary>So high it swings over the rim.</summary>
    private const float Over = 2.4f;

    /// <summary>Around him: degrees from straight ahead, how far away, how high, the lens, and how far above him it looks.</summary>
    private static readonly Seat Before = new(2, 13f, 4.9f, 32, 1.3f),
        After = new(180, -RiderFeel.Behind.Z, RiderFeel.Behind.Y, FlumeScene.Lens, RiderFeel.Aim.Y);

    public required VirtualCamera Shot { get; init; }

    private float since;
    private bool isCounting;

    protected override void OnStarted()
    {
        GameManager.ReadyRace += Count;
        Look(0);
    }

    protected override void OnDisabled() => GameManager.ReadyRace -= Count;

    protected override void OnLateUpdate()
    {
        if (!isCounting) return;
        since += Clock.Delta;
        float share = Math.Clamp((since - Watches) / Swings, 0, 1);
        Look(share * share * (3 - 2 * share));
        if (share == 1) Object.SetActive(false);
    }

    private void Count() => isCounting = true;

    private void Look(float share)
    {
        var start = Flume.Way.At(0);
        var seat = Seat.Between(Before, After, share);
        var side = Vector3.Transform(start.Forward, Quaternion.CreateFromAxisAngle(Vector3.UnitY, seat.Turn * MathF.PI / 180));
        Transform.Position = start.Place + side * seat.Away + new Vector3(0, seat.Height + Over * 4 * share * (1 - share), 0);
        Transform.LookAt(start.Place + new Vector3(0, seat.Aim, 0));
        Shot.FieldOfView = seat.Lens;
    }

    private readonly record struct Seat(float Turn, float Away, float Height, float Lens, float Aim)
    {
        public static Seat Between(Seat a, Seat b, float share) => new(float.Lerp(a.Turn, b.Turn, share), float.Lerp(a.Away, b.Away, share),
            float.Lerp(a.Height, b.Height, share), float.Lerp(a.Lens, b.Lens, share), float.Lerp(a.Aim, b.Aim, share));
    }
}
