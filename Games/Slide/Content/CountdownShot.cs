namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Runtime;
using Slide;

/// <summary>
/// Shows everybody's face at the start and while they count, then swings round beside him until it stands where the ride is seen from.
/// </summary>
public sealed class CountdownShot : Component
{
    private const float Watches = 1.5f, Swings = 1.25f;

    /// <summary>So much higher up, farther away and looking farther down the flume it is halfway round: one sees where everybody is going.</summary>
    private const float Over = 4, Back = 4, Ahead = 2.6f;

    /// <summary>From the beginning of the flume: where the start is seen from, and what stands in the middle of the picture.</summary>
    public static readonly Vector3 From = new(0, 8.6f, 8.2f), At = new(0, 3.55f, 0);

    /// <summary>Of the same picture.</summary>
    public const float Lens = 44;

    /// <summary>Around him: degrees from straight ahead, how far away, how high, the lens, and how far above him it looks.</summary>
    private static readonly Seat Before = new(0, From.Z, From.Y, Lens, At.Y),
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
        float halfway = 4 * share * (1 - share);
        Transform.Position = start.Place + side * (seat.Away + Back * halfway) + new Vector3(0, seat.Height + Over * halfway, 0);
        Transform.LookAt(start.Place + start.Forward * (Ahead * halfway) + new Vector3(0, seat.Aim, 0));
        Shot.FieldOfView = seat.Lens;
    }

    private readonly record struct Seat(float Turn, float Away, float Height, float Lens, float Aim)
    {
        public static Seat Between(Seat a, Seat b, float share) => new(float.Lerp(a.Turn, b.Turn, share), float.Lerp(a.Away, b.Away, share),
            float.Lerp(a.Height, b.Height, share), float.Lerp(a.Lens, b.Lens, share), float.Lerp(a.Aim, b.Aim, share));
    }
}
