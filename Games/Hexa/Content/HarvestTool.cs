namespace Quandrel.HexIsland;

using System.Numerics;
using Hexa;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Puts an axe or a pickaxe into the player's hand as long as there is something to strike.
/// </summary>
public sealed class HarvestTool : Component
{
    private const string Visible = "Axe Visible";

    private Player player = null!;
    private SceneObject? tool;
    private MeshRenderer? look;

    protected override void OnStarted() => player = Object.Require<Player>();

    protected override void OnUpdate()
    {
        if (player.cv == null || player.cv.animator == null) return;
        var animator = player.cv.animator;
        if (tool == null && animator.Object.FindDeep("Slot.R") is { } hand)
            hand.Add(tool = new("Axe", Vector3.Zero, new(0, 35, 0), 0) { (look = Tools.Axe.Drawn()) });
        var near = player.TargetsInAttackDistance();
        if (animator.IsOn(Visible) != near.Count > 0) animator.Set(Visible, near.Count > 0);
        if (near.Count == 0) return;
        look!.Mesh = near[0].Object.Name == "Pine" ? Tools.Axe : Tools.Pickaxe;
    }

    /// <summary>His look goes along into other games, the tool does not.</summary>
    protected override void OnDestroyed()
    {
        if (tool == null) return;
        tool.Destroy();
        if (player.cv != null && player.cv.animator != null) player.cv.animator.Set(Visible, false);
    }
}
