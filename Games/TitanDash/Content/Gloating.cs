namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Whoever has kicked the titan leaps to his side as soon as he comes to rest, and cheers; the beaten one sits there dizzily, stars circle over him,
/// and those who have looked on along the rainbow run up to both. Both are likenesses: the runner himself waits on the ring, where nothing that
/// counts the titan's way can meet him, and the titan's body lies as it fell, which is nothing to look at.
/// </summary>
internal sealed class Gloating : Component
{
    private const float Slow = 2, From = 4.5f, Beside = 1.3f, Before = -.1f, Pace = 6, Arrived = .12f, ToUs = 168;

    /// <summary>So much farther away the picture is taken for each size of two who stand side by side.</summary>
    private const float PerSize = .53f;

    /// <summary>So high above them it aims: they stand in the middle, below what is said.</summary>
    private const float AimHeight = 2.9f;

    /// <summary>Whoever has come to rest so far to the left has him on his right, where there is more of the road.</summary>
    private const float Left = -.5f;

    private const float Still = 2.5f, Again = .9f, RunSeconds = .8f, HopHeight = .5f;

    /// <summary>Where the onlookers run: from the middle between the two, by their size. Nobody hides as much as a foot.</summary>
    private static readonly Vector2[] Places =
        [new(0, -1.2f), new(.65f, -1.25f), new(-.6f, -1.25f), new(1.3f, -1.05f), new(-1.2f, -1.05f), new(.32f, -1.65f), new(-.3f, -1.65f)];

    private const float TitansLook = 176, Bounce = .22f, BounceSeconds = .4f;

    private List<CheersAlong> fans = [];
    private Vector3 offset, aim;
    private readonly List<MeshRenderer> body = [];
    private SceneObject? likeness, beaten;
    private float lastZ, height, side;
    private Vector3 calledTo;

    public required TitanDashLevelVisuals Level { get; init; }

    /// <summary>What the titan wears.</summary>
    public required Outfit Outfit { get; init; }

    /// <summary>The winner and the beaten one, as soon as they are side by side.</summary>
    public IEnumerable<SceneObject> Both => likeness != null && beaten != null ? [likeness, beaten] : [];

    protected override void OnStarted() => (offset, aim) = (Level.KickFlyFollowCamera.FollowOffset, Level.KickFlyFollowCamera.LookAtOffset);

    protected override void OnLateUpdate()
    {
        if (!Level.KickFlyFollowCamera.IsLive)
        {
            Show(false);
            return;
        }

        var titan = Level.BossAnimator.MainRigidBody.Transform.Position;
        float speed = MathF.Abs(titan.Z - lastZ) / MathF.Max(Clock.Delta, float.Epsilon);
        lastZ = titan.Z;
        if (likeness == null)
        {
            if (speed > Slow || !Level.AnyDistancePieceReached) return;
            Enter();
        }

        Show(true);
        height = height.Nearing(0, Pace);
        bool isThere = height < Arrived;
        var winner = likeness!.Transform;
        float size = winner.LocalScale.X;
        beaten!.Transform.Position = titan with { Y = 0 };
        winner.Position = new Vector3(titan.X + side * Beside * size, isThere ? 0 : height * size, titan.Z + Before * size);
        float share = MathF.Min(1, 1.6f * (1 - height / From)), back = float.Lerp(1, MathF.Max(1, size * PerSize), share);
        Level.KickFlyFollowCamera.FollowOffset = offset * back;
        Level.KickFlyFollowCamera.LookAtOffset = Vector3.Lerp(aim, new(side * Beside * size / 2, AimHeight, aim.Z), share);
        var middle = titan + Vector3.UnitX * (side * Beside * size / 2);
        if (speed > Still || Vector3.Distance(middle, calledTo) < Again) return;
        calledTo = middle;
        Call(middle, size);
    }

    private void Show(bool isSeen)
    {
        if (likeness != null) likeness.SetActive(isSeen);
        if (beaten != null) beaten.SetActive(isSeen);
        foreach (var part in body) part.Enabled = !isSeen;
    }

    private void Enter()
    {
        var runner = Scenes.Find<TitanDashCharacterVisuals>()!;
        likeness = TitanFighters.Likeness(runner.Color);
        side = Level.BossAnimator.MainRigidBody.Transform.Position.X < Left ? 1 : -1;
        Object.Add(likeness);
        Level.BossAnimator.Object.GetAllInChildren(body);
        Object.Add(beaten = TitanFighters.Dizzy(Outfit));
        (beaten.Transform.LocalScale, beaten.Transform.Angles) = (Level.BossAnimator.Transform.Scale, new(0, TitansLook, 0));
        beaten.Transform.TweenPunchScale(beaten.Transform.LocalScale * Bounce, BounceSeconds);
        (likeness.Transform.LocalScale, likeness.Transform.Angles, height) = (runner.Transform.Scale, new(0, ToUs, 0), From);
    }

    /// <summary>The nearest of those along the rainbow, each to a place of his own.</summary>
    private void Call(Vector3 middle, float size)
    {
        if (fans.Count == 0)
        {
            fans = Scenes.FindAll<CheersAlong>();
            fans.Sort((a, b) => Away(a).CompareTo(Away(b)));
        }

        for (int i = 0; i < Places.Length && i < fans.Count; i++)
        {
            var goal = middle + new Vector3(Places[i].X, 0, Places[i].Y) * size;
            fans[i].Transform.KillTweens();
            fans[i].Transform.TweenJump(goal, HopHeight, RunSeconds);
            fans[i].Transform.TweenRotate(new Vector3(0, 180 - Places[i].X * 20, 0), RunSeconds);
        }

        float Away(CheersAlong fan) => Vector3.DistanceSquared(fan.Transform.Position, middle);
    }
}
