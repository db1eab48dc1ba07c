namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Stands at the pool and looks after the player: up to the mouth of the chute, and down to where he dives in. The lens keeps him
/// in sight, however far he jumps.
/// </summary>
internal sealed class PoolCamera : Component
{
    private const float Soft = 22, Above = 1.5f, Wide = 66, Narrow = 14, OnTheWay = 18, Shifts = 5, InAir = 6;

    /// <summary>Where the pool is looked at from, the sun stands behind us: from the start it would shine into our eyes.</summary>
    private const float LightHeading = 180;

    private static readonly Vector3 Mouth = new(0, 8, -12);

    /// <summary>As long as he is in the air the chute is seen below him, and above him as soon as he swims.</summary>
    private static readonly Vector2 High = new(0, .3f), Low = new(0, -.42f);

    /// <summary>Whoever leaps from the wall is shown as far aside: the chute stays in the middle, instead of bare sky beside it.</summary>
    private const float AsidePerUnit = .13f, MostAside = .5f;

    private Vector3 seen = Mouth;
    private float lens = Wide;
    private Vector2 shifted = High;

    public required Slider Racer { get; init; }
    public required VirtualCamera Shot { get; init; }

    /// <summary>Where in the view he is shown: its middle is 0, its right and upper edges are 1. None: where there is room for the chute.</summary>
    public Vector2? Place { get; set; }

    protected override void OnLateUpdate()
    {
        Stage.Current.Mood.SunHeading = Shot.IsLive ? LightHeading : null;
        var racer = Racer.CharacterWorldPosition;
        seen = seen.Nearing(racer with { Y = MathF.Max(racer.Y, 0) + Above }, Soft);
        float around = racer.Y > InAir ? MathF.Atan(OnTheWay / 2 / Vector3.Distance(racer, Transform.Position)) * 360 / MathF.PI : Wide;
        Shot.FieldOfView = lens = lens.Nearing(Math.Clamp(around, Narrow, Wide), Soft / 2);
        var leaping = High with { X = Math.Clamp(-racer.X * AsidePerUnit, -MostAside, MostAside) };
        shifted = shifted.Nearing(Place ?? (racer.Y > InAir ? leaping : Low), Shifts);
        float half = MathF.Tan(lens * MathF.PI / 360);
        var aside = new Vector3(shifted.X * GameView.Width / GameView.Height * half, shifted.Y * half, 1);
        Transform.Rotation = Angles3.Look(seen - Transform.Position) * Quaternion.Inverse(Angles3.Look(aside));
    }
}
