namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Clears the sky behind a fight, where a tree would seem to grow out of the titan's hat, and lets the moon look on between two islets.
/// </summary>
internal sealed class FightSky : Component
{
    private const float Near = 60;

    private readonly List<SceneObject> away = [];
    private bool isClear;

    /// <summary>Of the blows, and of the kick that ends them.</summary>
    public required VirtualCamera Fight { get; init; }
    public required VirtualCamera Kick { get; init; }

    /// <summary>Placed for the picture of the blows.</summary>
    public static SceneObject Above() => new("Above", Vector3.Zero, active: false)
    {
        new SceneObject("Moon", new Vector3(-40, 1.6f, -2), angles: new(8, -96, 8), scale: 2.6f)
        {
            new MeshRenderer { Mesh = DreamMeshes.Moon, Pass = DrawPass.Airy, Colour = Rgba.White },
        },
        TitanSky.Islet(5, new(-40, 2.8f, -9.2f), 1.1f), TitanSky.Islet(2, new(-40, 2.9f, 4.8f), 1.1f),
    };

    protected override void OnUpdate()
    {
        if ((Fight.IsLive || Kick.IsLive) == isClear) return;
        isClear = !isClear;
        Object.Find("Above")!.SetActive(isClear);
        if (isClear)
            away.AddRange(Scenes.FindAll<TitanSky.Meadow>().Select(static meadow => meadow.Object)
                .Where(meadow => meadow.Transform.Position.X < 0 && Vector3.Distance(meadow.Transform.Position, Transform.Position) < Near));
        foreach (var meadow in away) meadow.SetActive(!isClear);
        if (!isClear) away.Clear();
    }

    /// <summary>As the real moon does, this one goes along when the picture turns to the kick.</summary>
    protected override void OnLateUpdate()
    {
        if (!isClear) return;
        var ahead = Stage.Current.Camera.Forward;
        float heading = MathF.Atan2(ahead.X, ahead.Z) * 180 / MathF.PI;
        Transform.LocalAngles = new(0, Math.Clamp(heading, TitanRoad.FightHeading, TitanRoad.KickHeading) - TitanRoad.FightHeading, 0);
    }
}
