namespace Quandrel.OlderHome;

using System.Numerics;
using global::Home;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>How one leaves the garden for a game: as a light that flies up into the tree, or in a beam that comes down from it.</summary>
internal static class Farewell
{
    /// <summary>The picture goes along with the light.</summary>
    private const float ViewPitch = 12, ViewDistance = 18;
    private const int ViewPriority = 16;

    private static readonly Vector3 InTheTree = new(0, 7.5f, -2.4f);

    private static readonly Clip Beaming = new Clip("Outro", 1.1f)
        .Scale("Beam", [(0, new Vector3(.1f, 0, .1f)), (.3f, new(.9f, 4, .9f)), (.75f, new(.8f, 4.4f, .8f)), (1, new(0, 6, 0))])
        .Scale("Burst", [(0, 0), (.3f, .4f), (.75f, 1.3f), (1, 3.4f)]).Call<Outro>(1, static outro => outro.End());

    /// <summary>Sets what the grid wants to know of it.</summary>
    public static IEnumerable<SceneObject> Build(GridManager grid)
    {
        grid.outroSequence = new SceneObject("Outro", InTheTree)
        {
            new ClipPlayer(Beaming), new Outro(), Light("Beam", new(0, 2, 0), HomeTree.Lamp, .55f), Light("Burst", new(0, .7f, 0), 0xFFF3D0, .8f),
        };
        grid.warpVisual = new SceneObject("Light")
        {
            Light("Core", new(0, .7f, 0), 0xFFF3D0, .9f, .35f), Light("Glow", new(0, .7f, 0), HomeTree.LampDeep, .5f, .9f),
        };
        grid.warpVisual.Add(SceneCamera.Follow(grid.warpVisual.Transform, ViewPitch, 0, ViewDistance));
        grid.warpVisual.Find("Shot")!.Require<VirtualCamera>().Priority = ViewPriority;
        var goal = new SceneObject("Warp Point", InTheTree);
        grid.warpPoint = goal.Transform;
        return [grid.outroSequence, grid.warpVisual, goal];
    }

    private static SceneObject Light(string name, Vector3 place, Rgba colour, float strength, float size = 1)
    {
        var light = TreeLook.Halo(place, size, strength, colour);
        light.Name = name;
        return light;
    }
}
