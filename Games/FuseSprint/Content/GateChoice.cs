namespace Quandrel.FuseSprint.Content;

using Quandrel.FuseSprint.Character;
using Quandrel.FuseSprint.Gates;
using Quandrel.Runtime;

/// <summary>
/// Lets a wide row go through one gate of two: the one before its middle, which comes forward a little, so that everybody sees it in time.
/// The other one sinks once the choice is made.
/// </summary>
internal sealed class GateChoice : Component
{
    private const float SeenFrom = 16, PerSecond = 10, Forward = .35f, Swell = .06f, SinkSeconds = .5f, Depth = -3;

    public required SceneObject Left { get; init; }
    public required SceneObject Right { get; init; }

    private CharacterEngine? row;
    private float favour;

    protected override void OnCreated()
    {
        Left.Require<GateBase>()._onGateActivated += () => Leave(Right);
        Right.Require<GateBase>()._onGateActivated += () => Leave(Left);
    }

    protected override void OnStarted() => row = Scenes.Find<CharacterEngine>();

    protected override void OnPhysicsStep()
    {
        if (Choose() is not { } side) return;
        Left.Require<Collider>().Enabled = side < 0;
        Right.Require<Collider>().Enabled = side > 0;
    }

    protected override void OnUpdate()
    {
        favour = favour.Nearing(Choose() ?? 0, PerSecond);
        Offer(Left, -favour);
        Offer(Right, favour);
    }

    /// <summary>-1 for the left gate, 1 for the right one, none while the row is far away.</summary>
    private int? Choose()
    {
        if (row == null) return null;
        var middle = row.Median;
        if (middle == null) return null;
        var place = middle.Transform.Position;
        return Transform.Position.Z - place.Z is > -1 and < SeenFrom ? place.X < 0 ? -1 : 1 : null;
    }

    private static void Offer(SceneObject gate, float share)
    {
        float way = MathF.Max(share, 0);
        gate.Transform.LocalPosition = gate.Transform.LocalPosition with { Z = -Forward * way };
        gate.Transform.LocalScale = new(1 + Swell * way);
    }

    private void Leave(SceneObject left)
    {
        if (!Enabled) return;
        Enabled = false;
        left.Require<GateBase>().GateHit();
        left.Require<ContactShade>().Enabled = false;
        left.Find("Pane")!.SetActive(false);
        left.Transform.TweenLocalMoveY(Depth, SinkSeconds).Ease(Ease.InBack).OnComplete(() => left.SetActive(false));
    }
}
