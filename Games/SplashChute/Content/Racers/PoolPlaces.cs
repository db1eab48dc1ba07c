namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Whoever comes into the pool swims to a place of his own, clear of the bathers around the winner: nobody covers a face.</summary>
internal sealed class PoolPlaces : Component
{
    /// <summary>From the leap off the chute until he is there.</summary>
    private const float Seconds = 1.9f;

    /// <summary>In the order in which they come in, seen from the middle of the pool.</summary>
    private static readonly Vector3[] Places =
    [
        new(-9, 0, -7.5f), new(9.6f, 0, -7.6f), new(-7.4f, 0, -3.4f), new(7.4f, 0, -2.6f), new(-10.2f, 0, -5), new(10.4f, 0, -4.4f),
        new(-8.4f, 0, .6f),
    ];

    private readonly List<(Slider Racer, float Since)> swimmers = [];
    private List<Slider> racing = [];

    public required Slider Winner { get; init; }

    protected override void OnStarted() => racing = Scenes.FindAll<Slider>().FindAll(racer => racer != Winner);

    protected override void OnLateUpdate()
    {
        for (int i = racing.Count - 1; i >= 0; i--)
        {
            if (!racing[i].IsFinishing) continue;
            swimmers.Add((racing[i], Clock.Time));
            racing.RemoveAt(i);
        }

        for (int i = 0; i < swimmers.Count; i++) Swim(swimmers[i].Racer._character, Places[i], (Clock.Time - swimmers[i].Since) / Seconds);
    }

    /// <summary>His leap goes to the middle of the pool, and is bent aside.</summary>
    private static void Swim(Transform swimmer, Vector3 place, float share)
    {
        var here = swimmer.Position;
        swimmer.Position = Vector3.Lerp(here, place with { Y = here.Y }, Ease.InOutSine.At(Math.Clamp(share, 0, 1)));
    }
}
