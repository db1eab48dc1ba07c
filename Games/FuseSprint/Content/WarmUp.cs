namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>
/// Before the start the team warms up: whoever stands beside the player's runner runs on the spot with him, and all fire at blocks that
/// count for nothing. With the first touch these burst, and the track is free.
/// </summary>
internal sealed class WarmUp : Component
{
    private const float Beside = 2, Distance = 12.4f, Apart = 1.25f, BetweenHits = .13f, DropSeconds = .35f;

    /// <summary>After a block has burst, so many shots pass before another one stands there.</summary>
    private const int Pause = 3;

    /// <summary>Uneven, so that there is always one that is about to burst.</summary>
    private static readonly int[] Strengths = [9, 12, 7];

    private readonly List<RunnerCharacter> team = [];
    private readonly Block?[] targets = new Block?[Strengths.Length];
    private readonly int[] pauses = new int[Strengths.Length];
    private SceneObject? star;
    private float sinceHit;
    private int turn;
    private bool isOver;

    public required CharacterEngine Row { get; init; }

    /// <summary>Who fires just now.</summary>
    public IReadOnlyList<RunnerCharacter> Shooters => isOver ? Row.Runners : team;

    protected override void OnUpdate()
    {
        if (isOver) return;
        if (Row.Runners.Count > 0) Finish();
        else if (team.Count > 0) Fire();
        else if (Row.Object.GetInChildren<RunnerCharacter>() is { } own) Begin(own);
    }

    private void Begin(RunnerCharacter own)
    {
        foreach (var runner in Scenes.FindAll<RunnerCharacter>())
        {
            if (Vector3.Distance(runner.Transform.Position, own.Transform.Position) > Beside) continue;
            runner.StartMoveAnimation();
            team.Add(runner);
        }

        for (int i = 0; i < targets.Length; i++) Place(i);
        star = Runners.Star();       // he has no number yet
        own.Object.FindDeep("Hips")!.Add(star);
    }

    private void Place(int number)
    {
        var target = Blocks.Block(new((number - (targets.Length - 1) / 2f) * Apart, 0, Distance), 1);
        targets[number] = target.Require<Block>();
        targets[number]!.SetHealth(Strengths[number]);
        pauses[number] = Pause;
        target.Transform.LocalScale = default;
        Object.Add(target);
        target.Transform.TweenScale(1, DropSeconds).Ease(Ease.OutBack);
    }

    private void Fire()
    {
        if ((sinceHit += Clock.Delta) < BetweenHits) return;
        sinceHit = 0;
        turn = (turn + 1) % targets.Length;
        var target = targets[turn];
        if (target != null) target.TakeDamage(1);
        else if (--pauses[turn] == 0) Place(turn);
    }

    private void Finish()
    {
        isOver = true;
        foreach (var target in targets)
            if (target != null) target.Die();
        if (star != null) star.Destroy();
    }
}
