namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Those who stand, work or walk close together step apart across our view, so that nobody hides another.
/// </summary>
internal sealed class InRow : Component
{
    /// <summary>A head's width, and from how far behind one another people hide each other.</summary>
    private const float Apart = .56f, Deep = .45f;

    /// <summary>From the middle of a piece of land to where one still stands on it.</summary>
    private const float Shore = .44f;

    private const float SamePlace = .02f, Pace = 7;

    private Vector3 aside;

    public required Transform Figure { get; init; }

    private static List<InRow> Villagers => World.Current.Get<List<InRow>>();

    protected override void OnEnabled() => Villagers.Add(this);

    protected override void OnDisabled() => Villagers.Remove(this);

    protected override void OnUpdate()
    {
        var camera = Stage.Current.Camera;
        Vector3 right = (camera.Right with { Y = 0 }).Direction(), ahead = (camera.Forward with { Y = 0 }).Direction(), place = Transform.Position;
        float way = 0;
        bool isLater = false;
        foreach (var other in Villagers)
        {
            if (other == this)
            {
                isLater = true;
                continue;
            }

            var between = place - other.Transform.Position;
            float beside = Vector3.Dot(between, right);
            if (MathF.Abs(beside) >= Apart || MathF.Abs(Vector3.Dot(between, ahead)) >= Deep) continue;
            bool isLeft = MathF.Abs(beside) < SamePlace ? isLater : beside < 0;
            way += (isLeft ? -1 : 1) * (Apart - MathF.Abs(beside)) / 2;
        }

        aside = aside.Nearing(way == 0 ? default : OnLand(place, place + right * way) - place, Pace);
        Figure.LocalPosition = Transform.ToLocalDirection(aside);
    }

    /// <summary>As far that way as the land reaches on which he stands.</summary>
    private static Vector3 OnLand(Vector3 from, Vector3 to)
    {
        float x = MathF.Round(from.X), z = MathF.Round(from.Z);
        return to with { X = Math.Clamp(to.X, x - Shore, x + Shore), Z = Math.Clamp(to.Z, z - Shore, z + Shore) };
    }
}
