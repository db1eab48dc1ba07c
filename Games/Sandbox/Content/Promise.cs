namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A small model of what a building site will become. It makes room for the first block, and for whoever walks there.</summary>
internal sealed class Promise : Component
{
    private const float Size = .62f, Room = 1.3f, Pace = 9, Least = .02f;

    /// <summary>Turned so, things show their faces.</summary>
    private const float ToUs = 180;

    private float size = Size;

    public required Construction Site { get; init; }

    /// <param name="parts">With how high each of them stands.</param>
    public static SceneObject Build(Construction site, Vector3 place, (MeshRecipe Look, float High)[] parts)
    {
        var model = new SceneObject("Model", place, new(0, ToUs, 0), Size) { new Promise { Site = site }, new ContactShade { Sides = new(2.4f) } };
        foreach (var (look, high) in parts) model.Add(new SceneObject("Part", new Vector3(0, high, 0)) { look.Drawn() });
        return model;
    }

    protected override void OnUpdate()
    {
        bool isFree = Site.buildBlocks.Count == 0 && PlayerController.Exists(out var player)
            && ((player.Transform.Position - Transform.Position) with { Y = 0 }).Length() > Room;
        size = size.Nearing(isFree ? Size : 0, Pace);
        Transform.LocalScale = new(size < Least ? 0 : size);
    }
}
