namespace Quandrel.Sliding;

using Quandrel.Runtime;

/// <summary>
/// Gives the player's look, which goes along from game to game, what it needs here, and takes it away again. His purse stays in his pocket:
/// nothing costs or pays here.
/// </summary>
public sealed class BorrowedLook : Component
{
    private SceneObject? things;

    protected override void OnStarted()
    {
        if (!Manager.Exists(out var manager) || manager.characterVisuals == null) return;
        things = LeafParts.Equip(manager.characterVisuals);
        manager.characterVisuals.Object.Add(things);
    }

    protected override void OnUpdate()
    {
        if (Manager.Exists(out var manager) && manager.canvas.Object.ActiveSelf) manager.HideManagerCanvas();
    }

    protected override void OnDestroyed()
    {
        if (things != null) things.Destroy();
        if (!Manager.Exists(out var manager) || manager.characterVisuals == null) return;
        var look = manager.characterVisuals;
        (look.particleBubbles, look.particleSwim) = (null, null);
        if (look.animator != null) look.animator.Play("Idle");      // or he would swim in the next meadow
    }
}
