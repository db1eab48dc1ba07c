namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Whoever swims along beside the way and looks on, always as a whole: after a while one dives, and another one comes up.</summary>
internal sealed class Fans : Component
{
    private const float Swims = 4, Changes = 12, Gone = .2f, Size = .95f;

    /// <summary>So far along the way one of them stays.</summary>
    private const float Lap = 7;

    /// <summary>From whom they follow; beyond the furniture, and above the line of text.</summary>
    private static readonly Vector3 Beside = new(.95f, .12f, -1.65f);

    private SceneObject[] all = [];
    private float[] shown = [];

    public required Transform Hopper { get; init; }

    /// <summary>Along the way: from there on furniture floats in their place.</summary>
    public required float End { get; init; }

    public static SceneObject Build(MeshRecipe[] kinds, Transform hopper, float end)
    {
        SceneObject[] all = [.. kinds.Select(static kind => new SceneObject("Look", scale: 0) { kind.Drawn() })];
        var water = new SceneObject("Water") { new Afloat { Liveliness = 2 } };
        foreach (var one in all) water.Add(one);
        return new("Fans", Beside, new(0, HopScene.Heading, 0))
        {
            new Fans { Hopper = hopper, End = end, all = all, shown = new float[all.Length] }, water,
        };
    }

    protected override void OnLateUpdate()
    {
        var goal = Hopper.Position with { Y = 0 } + Beside;
        Transform.Position = Transform.Position.Nearing(goal, Swims);
        int turn = goal.X > End ? -1 : (int)MathF.Max(0, goal.X / Lap) % all.Length;
        for (int i = 0; i < all.Length; i++)
        {
            shown[i] = shown[i].Nearing(i == turn ? 1 : 0, Changes);
            all[i].Transform.LocalScale = new(shown[i] < Gone ? 0 : shown[i] * Size);
        }
    }
}
