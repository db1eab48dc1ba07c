namespace Quandrel.WallJumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What the plungers leave on the walls: two rings where they hit, and a smear down to where they let go. The oldest are wiped
/// off.</summary>
public sealed class Prints
{
    private const int Most = 12;
    private const float Gap = .015f, Apart = .46f, Thick = .34f;

    private readonly List<(SceneObject Print, Transform Smear)> left = [];
    private float height;

    /// <param name="side">-1 for the left wall, 1 for the right one.</param>
    public void Press(float side, float at, Scene scene)
    {
        height = at;
        var smear = new SceneObject("Smear", new Transform { LocalScale = new(Thick, 0, .02f) }) { Play.Cube.Airy(0xE0605C) };
        smear.Require<MeshRenderer>().Opacity = .22f;
        var print = new SceneObject("Print", new Vector3(side * (AlleyScene.Wall - Gap), at + .1f, 0), new(0, side * 90, 0)) { smear };
        foreach (int hand in (ReadOnlySpan<int>)[-1, 1])
            print.Add(new SceneObject("Ring", new Vector3(hand * Apart / 2, hand * .08f, 0), scale: .95f) { AlleyMeshes.Mark.Airy() });
        scene.Add(print);
        left.Add((print, smear.Transform));
        if (left.Count <= Most) return;
        left[0].Print.Destroy();
        left.RemoveAt(0);
    }

    public void Slide(float to)
    {
        if (left.Count == 0) return;
        float way = MathF.Max(0, height - to);
        var smear = left[^1].Smear;
        smear.LocalPosition = new(0, -way, 0);
        smear.LocalScale = smear.LocalScale with { Y = way };
    }
}
