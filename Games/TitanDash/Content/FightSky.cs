namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Clears the sky behind a fight, where a tree would seem to grow out of the titan's hat, and lets the moon look on.</summary>
internal sealed class FightSky : Component
{
    private const float Near = 60;

    private readonly List<SceneObject> away = [];
    private bool isClear;

    /// <summary>Of the blows, and of the kick that ends them.</summary>
    public required VirtualCamera Fight { get; init; }
    public required VirtualCamera Kick { get; init; }

    public static SceneObject Moon() => new("Moon", new Vector3(-40, 1.6f, -2), angles: new(8, -96, 8), scale: 2.6f, active: false)
    {
        new MeshRenderer { Mesh = DreamMeshes.Moon, Pass = DrawPass.Airy, Colour = Rgba.White },
    };

    protected override void OnUpdate()
    {
        if ((Fight.IsLive || Kick.IsLive) == isClear) return;
        isClear = !isClear;
        Object.Find("Moon")!.SetActive(isClear);
        if (isClear)
            away.AddRange(Scenes.FindAll<TitanSky.Meadow>().Select(static meadow => meadow.Object)
                .Where(meadow => meadow.Transform.Position.X < 0 && Vector3.Distance(meadow.Transform.Position, Transform.Position) < Near));
        foreach (var meadow in away) meadow.SetActive(!isClear);
        if (!isClear) away.Clear();
    }
}
