namespace Quandrel.WallJumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// The sea at the end of the alley, and the town on its other shore. From high above one would see nothing but sky between the houses: so from
/// a certain height on it rises along with whoever looks.
/// </summary>
public sealed class Bay : Component
{
    private const float SeaLevel = -.4f, Below = 17, TownAway = 52, Shore = 13, TownReach = 8.4f;

    public required Transform View { get; init; }

    public static SceneObject Build(Transform view) => new("Bay", new Vector3(0, SeaLevel, 0))
    {
        new Bay { View = view },
        new Water
        {
            Shallow = 0x6FE3E6, Middle = 0x22A9E6, Deep = 0x1273D6, Scale = 2, ShoreReach = 38, ShoreCentre = new(0, 36), Shore = DistanceToLand,
        },
        new SceneObject("Town", new Vector3(0, 0, TownAway)) { AlleyMeshes.Hillside.Drawn() },
        new SceneObject("Lighthouse", new Vector3(0, AlleyMeshes.HillTop, TownAway), scale: 1.25f) { Harbour.Lighthouse.Drawn() },
        new SceneObject("Boat", new Vector3(2.6f, 0, 26), new(0, 70, 0), 1.8f) { Harbour.Boat.Drawn() },
        new SceneObject("Far Boat", new Vector3(-3.4f, 0, 37), new(0, -60, 0), 1.7f) { Harbour.Boat.Drawn() },
    };

    protected override void OnLateUpdate() => Transform.Position = new(0, MathF.Max(SeaLevel, View.Position.Y - Below), 0);

    private static float DistanceToLand(Vector2 point) =>
        MathF.Min(point.Y - Shore, Vector2.Distance(point, new(0, TownAway)) - TownReach);
}
