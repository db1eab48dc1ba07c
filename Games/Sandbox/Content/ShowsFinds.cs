namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// What the player has in his hands: the axe while he digs, else the block that he found last. He holds that over his head, where everybody sees it
/// and it hides nobody's face.
/// </summary>
public sealed class ShowsFinds : Component
{
    private const float Waits = .45f, Pace = 13, Size = .5f, Least = .02f;

    /// <summary>Stretched arms, and what lies on them.</summary>
    private const float Raised = -178, Apart = 16, Long = 1.6f, High = 1.64f;

    /// <summary>An arm whose shoulder is so much nearer to us than his middle would pass before his face: he lets it hang.</summary>
    private const float Before = .13f, Fades = .06f;

    private readonly SceneObject find = new("Find", new Vector3(0, High, 0), scale: 0);
    private Transform? left, right;
    private string kind = "";
    private float share, idleFor;

    public required StorageArray Pack { get; init; }

    protected override void OnCreated() => Object.Add(find);

    protected override void OnUpdate()
    {
        if (!Digger.Exists(out var digger)) return;
        idleFor = digger.Target == null ? idleFor + Clock.Delta : 0;
        bool shows = idleFor > Waits && Pack.resources.Count > 0;
        share = share.Nearing(shows ? 1 : 0, Pace);
        if (shows) Take(Pack.resources[^1].Name);
    }

    /// <summary>After the clips, which move the arms as well.</summary>
    protected override void OnLateUpdate()
    {
        find.Transform.LocalScale = new(share < Least ? 0 : share * Size);
        if (share < Least || !FindArms()) return;
        var toUs = -Stage.Current.Camera.Forward;
        float between = Vector3.Dot(left!.Position - right!.Position, toUs) / 2;
        Raise(left, -1, between);
        Raise(right, 1, -between);
    }

    private void Take(string found)
    {
        if (found == kind || !GridManager.Exists(out var grid) || grid.GetBlockByName(found) is not { } block) return;
        kind = found;
        foreach (var old in find.Children) old.Destroy();
        find.Add(block.Inert.model());
    }

    /// <param name="before">By how much it is nearer to us than his middle.</param>
    private void Raise(Transform arm, int side, float before)
    {
        float raised = share * (1 - Math.Clamp((before - Before) / Fades, 0, 1));
        arm.LocalRotation = Quaternion.Slerp(arm.LocalRotation, Angles3.ToRotation(Raised, 0, side * Apart), raised);
        arm.LocalScale = Vector3.Lerp(arm.LocalScale, new(1, Long, 1), raised);
    }

    /// <summary>Whoever changes his clothes gets a new body.</summary>
    private bool FindArms()
    {
        if (left == null || left.Object == null) (left, right) = (Object.FindDeep("Arm.L")?.Transform, Object.FindDeep("Arm.R")?.Transform);
        return left != null && right != null;
    }
}
