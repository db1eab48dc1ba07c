namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Paints a block in its raft's wood, keeps a stool ready on the player's until somebody or something stands there, and lets it drift aside
/// once it has broken away from the others. Who sits behind others sits higher, and is seen over them.
/// </summary>
internal sealed class BlockLook : Component
{
    private const float PopSeconds = .3f, Haste = 2.6f, RockSeconds = 2.2f, RocksPerSecond = 1.5f, Degrees = 13;

    /// <summary>How much higher somebody sits for each one before him, and at most.</summary>
    private const float PerRow = .3f, Highest = .6f;

    private Vector3 shift;
    private float since = RockSeconds;
    private bool isFree;
    private float raised;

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

    private int CountBefore()
    {
        int count = 0;
        foreach (var other in Block.MyRaft.Blocks)
            if (other.MyCharacter != null && other.Coordinates.X == Block.Coordinates.X && other.Coordinates.Z < Block.Coordinates.Z) count++;
        return count;
    }

    protected override void OnUpdate()
    {
        shift = shift.Nearing(Shift, Haste);
        since += Clock.Delta;
        float roll = since < RockSeconds ? Degrees * MathF.Sin(since * RocksPerSecond * MathF.Tau) * (1 - since / RockSeconds) : 0;
        Sway.LocalPosition = shift;
        Sway.LocalAngles = new(roll * .7f, 0, Shift.X < 0 ? -roll : roll);

        float rise = Block.MyCharacter == null ? 0 : MathF.Min(CountBefore() * PerRow, Highest);
        if (MathF.Abs(rise - raised) > .001f)
        {
            raised = raised.Nearing(rise, Haste * 2);
            Block.CharacterSlot.LocalPosition = new(0, Rafting.DeckHeight + Rafting.SeatHeight + raised, 0);
            Stool.KillTweens();
            Stool.LocalScale = raised < .02f ? default : new(1, (Rafting.SeatHeight + raised) / Rafting.SeatHeight, 1);
            isFree = false;
            return;
        }

        bool isFreeNow = Block.IsEmpty && Block.MyRaft.PlayerRaft;
        if (isFree == isFreeNow) return;
        isFree = isFreeNow;
        Stool.KillTweens();
        Stool.TweenScale(isFree ? 1 : 0, PopSeconds).Ease(isFree ? Ease.OutBack : Ease.InQuad);
    }
}
