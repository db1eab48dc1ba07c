namespace Quandrel.FuseSprint.Content;

using Quandrel.FuseSprint.Character;
using Quandrel.FuseSprint.Gates;
using Quandrel.Runtime;

/// <summary>
/// Lets a wide row go through one gate of two: the one before its middle, which comes forward a little, so that everybody sees it in time.
/// The other one sinks, and comes up again for whoever changes his mind.
/// </summary>
internal sealed class GateChoice : Component
{
    private const float SeenFrom = 16, PerSecond = 10, Forward = .35f, Swell = .06f, SinkSeconds = .5f, Depth = -3;

    public const float Full = .78f;

    /// <summary>From here on the other gate sinks, and is gone there: cut off by the edge it would only be in the way.</summary>
    private const float SinksFrom = 13.5f, IsGone = 12, Sunk = -2.5f;

    /// <summary>Who is about to run through it has read it: it melts into the air, and the track is in view.</summary>
    private const float ReadFrom = 6.6f, IsRead = 4.8f;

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
        if (row == null || row.Median == null) return;
        float way = Transform.Position.Z - row.Median.Transform.Position.Z, near = Math.Clamp((SinksFrom - way) / (SinksFrom - IsGone), 0, 1),
            unread = Math.Clamp((way - IsRead) / (ReadFrom - IsRead), 0, 1);
        Offer(Left, -favour, near);
        Offer(Right, favour, near);
        foreach (var gate in (SceneObject[])[Left, Right])
        {
            gate.Require<MeshRenderer>().Opacity = unread;
            gate.Find("Pane")!.Require<MeshRenderer>().Opacity = Full * unread;
            foreach (string sign in (string[])["Icon", "Gain"]) gate.Find(sign)!.Transform.LocalScale = new(unread);
        }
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

    private static void Offer(SceneObject gate, float share, float near)
    {
        float way = MathF.Max(share, 0);
        gate.Transform.LocalPosition = gate.Transform.LocalPosition with { Y = Sunk * near * MathF.Max(-share, 0), Z = -Forward * way };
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
