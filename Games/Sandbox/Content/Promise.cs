namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What a building site will become: it stands there like a mirage until the first block does.</summary>
internal sealed class Promise : Component
{
    private const float Clear = .76f, Breath = .1f, PerSecond = 2.2f, Rate = 6, Gone = .02f, Size = .96f;

    private float share = 1;

    public required Construction Site { get; init; }
    public required MeshRenderer[] Looks { get; init; }

    /// <param name="parts">With how high each of them stands.</param>
    public static SceneObject Build(Construction site, Vector3 place, (MeshRecipe Look, float High)[] parts)
    {
        var looks = Array.ConvertAll(parts, static part => part.Look.Airy());
        var mirage = new SceneObject("Mirage", place, scale: Size) { new Promise { Site = site, Looks = looks } };
        for (int i = 0; i < parts.Length; i++) mirage.Add(new SceneObject("Part", new Vector3(0, parts[i].High, 0)) { looks[i] });
        return mirage;
    }

    protected override void OnUpdate()
    {
        share = share.Nearing(Site.buildBlocks.Count > 0 ? 0 : 1, Rate);
        foreach (var look in Looks)
            look.Opacity = share < Gone ? 0 : share * (Clear + Breath * MathF.Sin(Clock.Time * PerSecond));
    }
}
