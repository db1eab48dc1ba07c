/*
 * Sends waves of thieves after the cake and replaces the cake once it is gone. Two endless tasks
 * share the cake field: Bake runs from the start and waits for the cake to die, while Run begins
 * when the first site is completed and sends a wave only if a living cake is there. OnUpdate
 * watches for the end of a raid. Both tasks stop with the component's DestroyToken.
 */
namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Once the first tower guards it, word of the cake gets around: cake thieves come out of their burrows, a few more each time. If they ever
/// finish it, a new one is baked.
/// </summary>
public sealed class Raids : Component
{
    private const float First = 3, Pause = 38, Between = 1.6f, Baking = 14, HopHeight = 1.1f, HopSeconds = .5f;
    private const int MostAtOnce = 6, WavesToGrow = 2;

    private readonly SoundSource source = new();
    private readonly List<NPC> thieves = [];
    private Block? cake;
    private bool isRaid;

    public required GridManager Grid { get; init; }
    public required Announcer Announcer { get; init; }
    public required Vector3[] Burrows { get; init; }
    public required ThiefShot Shot { get; init; }
    public required Vector3Int Table { get; init; }

    /// <summary>How often they have come.</summary>
    public int Waves { get; private set; }

    /// <summary>Those who are after the cake now.</summary>
    public int Alive => thieves.Count(static thief => thief != null && !thief.dead);

    /// <summary>
    /// Hands out the live list, not a copy, so whoever holds it sees later thieves too.
    /// </summary>
    public IReadOnlyList<NPC> Thieves => thieves;

    protected override void OnStarted()
    {
        Object.Add(source);
        cake = FindCake();
        foreach (var site in Scenes.FindAll<Construction>())
            if (site.ID == Sites.First) site.Completed += () => Run(DestroyToken).Forget();
        Bake(DestroyToken).Forget();
    }

    /// <summary>Tells once that the last of them has gone without a bite left to take.</summary>
    protected override void OnUpdate()
    {
        if (!isRaid || Alive > 0) return;
        isRaid = false;
        if (cake != null && !cake.dead) Announcer.Say("The cake is safe!", Theme.Go);
    }

    private async Task Run(CancellationToken ct)
    {
        await Wait.Seconds(First, ct);
        while (true)
        {
            thieves.RemoveAll(static thief => thief == null || thief.dead);
            // The dead were removed just before, so only survivors use up the limit. Waves still
            // counts earlier waves here: 0 and 1 give one thief, 2 gives two, and from 10 on it is
            // six less the survivors.
            int count = Math.Min(1 + Waves / WavesToGrow, MostAtOnce - thieves.Count);
            if (cake != null && !cake.dead && count > 0)
            {
                if (Waves == 0) Announcer.Say("They want the cake!", Theme.Stop);
                source.Play(SoundBook.Roar);
                Waves++;
                for (int i = 0; i < count; i++)
                {
                    // Waves is already raised, so wave 1 starts at burrow 0 and wave 2 at burrow
                    // 1; the remainder wraps around.
                    var thief = ComeOut(Burrows[(Waves - 1 + i) % Burrows.Length]);
                    if (Waves == 1) Shot.Show(thief.Transform, cake.Transform.Position);
                    await Wait.Seconds(Between, ct);
                }

                // Set only after the last thief is out; otherwise a quick kill between two
                // arrivals would end the raid early.
                isRaid = true;
            }

            await Wait.Seconds(Pause, ct);
        }
    }

    private NPC ComeOut(Vector3 burrow)
    {
        var thief = Critters.Enemy.Create(burrow, Quaternion.Identity);
        thieves.Add(thief);
        var look = thief.Object.FindDeep("Rig")!.Transform;
        look.LocalScale = new(.2f);
        look.TweenScale(1, HopSeconds).Ease(Ease.OutBack);
        look.TweenPunchPosition(new(0, HopHeight, 0), HopSeconds, 1, 0);
        return thief;
    }

    private async Task Bake(CancellationToken ct)
    {
        while (true)
        {
            // No cake at all counts as a dead one, so a grid without a cake gets one baked too.
            await Wait.Until(() => cake == null || cake.dead, ct);
            bool isEaten = cake == null || cake.health <= 0;
            Announcer.Say(isEaten ? "They ate it!" : "Cake in the bin!", Theme.Stop);
            await Wait.Seconds(Baking, ct);
            if (Grid.GetBlock(Table) is var thing && thing != null) thing.DieNoJump();
            // The cell must be empty before the cake is created, and the block told to die may
            // still be in it.
            await Wait.Until(() => Grid.GetBlock(Table) == null, ct);
            cake = Grid.CreateBlock(Kinds.Cake, Table, findFreePosition: false, ignoreBusy: true);
            if (cake == null) continue;
            Grid.AnimateBlockPlace(cake, cake.Transform.Position, .5f);
            Announcer.Say("Fresh cake!", Theme.Go);
        }
    }

    private Block? FindCake()
    {
        foreach (var block in Grid.blocks)
            if (block.enemyGoal) return block;
        return null;
    }
}
