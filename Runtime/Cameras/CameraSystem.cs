/*
 * Cameras and brains enter these lists when enabled and leave when disabled, so list order is the
 * order of switching on. In the Cameras phase, Update moves the brains, ages the shake and hands
 * the stage a pose and a focus. Brains ask Choose anew at each move, so a changed priority needs
 * no notice.
 */
namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Knows all cameras of a world, and hands the picture of the output camera to the stage.</summary>
internal sealed class CameraSystem : IWorldSystem
{
    private readonly List<VirtualCamera> shots = [];
    private readonly List<CameraBrain> brains = [];
    private readonly List<OutputCamera> outputs = [];
    private readonly CameraShake shake = new();
    private World world = null!;

    public OutputCamera? Output => outputs.Count > 0 ? outputs[^1] : null;

    public void Attach(World to)
    {
        world = to;
        world.On(FramePhase.Cameras, Update);
    }

    public void Add(VirtualCamera shot) => shots.Add(shot);

    public void Remove(VirtualCamera shot) => shots.Remove(shot);

    public void Add(CameraBrain brain) => brains.Add(brain);

    public void Remove(CameraBrain brain) => brains.Remove(brain);

    public void Add(OutputCamera output) => outputs.Add(output);

    public void Remove(OutputCamera output) => outputs.Remove(output);

    public void Shake(Vector3 by, float seconds) => shake.Add(by, seconds);

    /// <summary>The highest priority; among equals the one switched on last.</summary>
    public VirtualCamera? Choose()
    {
        VirtualCamera? best = null;
        // The >= lets the later shot win a tie: priorities 1, 2, 2 give the third.
        foreach (var shot in shots)
            if (best == null || shot.Priority >= best.Priority) best = shot;
        return best;
    }

    private void Update()
    {
        var stage = world.Get<Stage>();
        float seconds = world.Clock.Delta, aspect = GameView.Size.X / GameView.Size.Y;
        // Brains go first, because they write the pose that is read below. The shake goes only
        // onto the stage's copy, so it never leaks into the next blend.
        foreach (var brain in brains) brain.Move(seconds, aspect);
        shake.Advance(seconds);
        if (outputs.Count > 0) stage.Camera = shake.Apply(outputs[^1].Pose);
        var live = brains.Count > 0 ? brains[^1].LiveCamera : null;
        stage.Focus = live == null ? null : live.Subject;
    }
}
