namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>In the pool the others swim aside, so that nobody covers the player on his podium, or sticks out behind his head.</summary>
internal sealed class SwimsAside : Component
{
    private const float Room = 4.4f, Near = 2.8f, Behind = 18, PerSecond = 3, Surface = -.6f, Follows = .6f;

    private List<Slider> others = [];
    private List<Transform> bathers = [];
    private List<Vector3> homes = [];
    private bool hasDived;

    public required Slider Winner { get; init; }

    protected override void OnStarted()
    {
        others = Scenes.FindAll<Slider>().FindAll(racer => racer != Winner);
        bathers = [.. Scenes.FindAll<Afloat>().Select(static thing => thing.Transform.Parent!)
            .Where(static place => place.Object.Name == PoolParts.PlaceInWater)];
        homes = bathers.ConvertAll(static place => place.Position);
    }

    protected override void OnLateUpdate()
    {
        if (!Winner.IsFinishing) return;
        var here = Winner.CharacterWorldPosition;
        var toUs = Vector3.Normalize((Stage.Current.Camera.Position - here) with { Y = 0 });
        var aside = Vector3.Cross(Vector3.UnitY, toUs);
        foreach (var other in others)
            if (other.IsFinishing) MakeRoom(other._character, here, toUs, aside, Room);
        hasDived |= here.Y < Surface;
        if (!hasDived) Gather(here);
        else foreach (var bather in bathers) MakeRoom(bather, here, toUs, aside, Near);
    }

    /// <summary>Where he comes down, they are there to look.</summary>
    private void Gather(Vector3 here)
    {
        for (int i = 0; i < bathers.Count; i++)
        {
            var place = bathers[i].Position;
            var goal = homes[i] + new Vector3(here.X, 0, MathF.Max(here.Z, 0) * Follows);
            bathers[i].Position = place.Nearing(goal, PerSecond);
        }
    }

    private static void MakeRoom(Transform other, Vector3 here, Vector3 toUs, Vector3 aside, float room)
    {
        var apart = other.Position - here;
        float beside = Vector3.Dot(apart, aside);
        if (Vector3.Dot(apart, toUs) < -Behind || MathF.Abs(beside) >= room) return;
        float goal = beside < 0 ? -room : room;
        other.Position += aside * (beside.Nearing(goal, PerSecond) - beside);
    }
}
