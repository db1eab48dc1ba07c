namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Paints a block in its raft's wood, keeps a stool ready on the player's until somebody or something stands there, and lets it drift aside
/// once it has broken away from the others.
/// </summary>
internal sealed class BlockLook : Component
{
    private const float PopSeconds = .3f, Haste = 2.6f, RockSeconds = 2.2f, RocksPerSecond = 1.5f, Degrees = 13;

    private Vector3 shift;
    private float since = RockSeconds;
    private bool isFree;

    public required RaftBlock Block { get; init; }
    public required MeshRenderer Deck { get; init; }
    public required Transform Stool { get; init; }
    public required Transform Sway { get; init; }

    /// <summary>Where its half has drifted to.</summary>
    public Vector3 Shift { get; set; }

    /// <summary>Rolls as after a blow.</summary>
    public void Rock() => since = 0;

    protected override void OnStarted()
    {
        var wood = Crews.WoodOf(Block.MyRaft);
        Deck.Colour = wood;
        Block._destructionEffect = new(() => SeaEffects.Splinters(wood));
    }

    protected override void OnUpdate()
    {
        shift = shift.Nearing(Shift, Haste);
        since += Clock.Delta;
        float roll = since < RockSeconds ? Degrees * MathF.Sin(since * RocksPerSecond * MathF.Tau) * (1 - since / RockSeconds) : 0;
        Sway.LocalPosition = shift;
        Sway.LocalAngles = new(roll * .7f, 0, Shift.X < 0 ? -roll : roll);

        bool isFreeNow = Block.IsEmpty && Block.MyRaft.PlayerRaft;
        if (isFree == isFreeNow) return;
        isFree = isFreeNow;
        Stool.KillTweens();
        Stool.TweenScale(isFree ? 1 : 0, PopSeconds).Ease(isFree ? Ease.OutBack : Ease.InQuad);
    }
}
