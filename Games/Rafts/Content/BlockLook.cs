namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Paints a block in its raft's wood, keeps a stool ready on the player's until somebody or something stands there, and lets it drift aside
/// once it has broken away from the others. Who sits behind others sits higher, and in every other row between two seats: one sees all faces.
/// </summary>
internal sealed class BlockLook : Component
{
    private const float PopSeconds = .3f, Haste = 2.6f, RockSeconds = 2.2f, RocksPerSecond = 1.5f, Degrees = 13, BetweenLooks = .2f;

    /// <summary>
    /// How much higher somebody sits for each one before him, for the player, who is larger, and at most: he still seems to sit on the planks.
    /// </summary>
    private const float PerRow = .12f, PerCaptain = .45f, Highest = .7f;

    /// <summary>Of the log under a raised seat: its length as it is made, and how much thicker it is here.</summary>
    private const float LogLength = .88f, LogThickness = 2;

    private Vector3 shift;
    private float since = RockSeconds;
    private bool isFree;
    private Vector2 seat, wanted;
    private float next;

    public required RaftBlock Block { get; init; }
    public required MeshRenderer Deck { get; init; }
    public required Transform Stool { get; init; }

    /// <summary>It stands upright under a raised seat.</summary>
    public required Transform Log { get; init; }
    public required Transform Sway { get; init; }

    /// <summary>Where its half has drifted to.</summary>
    public Vector3 Shift { get; set; }

    /// <summary>Rolls as after a blow.</summary>
    public void Rock() => since = 0;

    protected override void OnStarted() => Deck.Colour = Crews.WoodOf(Block.MyRaft);

    /// <summary>Who is still in the air counts as cargo: nobody moves up to him before he sits.</summary>
    private static Aboard Find(RaftBlock block)
    {
        if (block.IsEmpty) return Aboard.Nothing;
        var crew = block.MyRaft.Crew;
        if (block.MyCharacter == null || !crew.Contains(block.MyCharacter)) return Aboard.Cargo;
        return block.MyCharacter == crew[0] ? Aboard.Captain : Aboard.Sailor;
    }

    private float FindRise()
    {
        float rise = 0;
        foreach (var other in Block.MyRaft.Blocks)
            if (other.MyCharacter != null && other.Coordinates.X == Block.Coordinates.X && other.Coordinates.Z < Block.Coordinates.Z)
                rise += Block.MyRaft.PlayerRaft && Find(other) == Aboard.Captain ? PerCaptain : PerRow;
        return MathF.Min(rise, Highest);
    }

    /// <summary>Where it lies as the captain sees it; none while he has no seat.</summary>
    private Vector3Int? FromCaptain()
    {
        var crew = Block.MyRaft.Crew;
        var seat = crew.Count > 0 ? crew[0].MyRaftBlock : null;
        return seat == null ? null : Block.Coordinates - seat.Coordinates;
    }

    /// <summary>A red stool there would look like a bobble on his cap.</summary>
    private bool IsBehindCaptain() => FromCaptain() == new Vector3Int(0, 0, 1);

    /// <summary>How far aside somebody sits, and how much higher than others.</summary>
    private Vector2 FindSeat() =>
        Block.MyCharacter == null ? Vector2.Zero : new(FindRoomAside(), FindRise());

    private float FindRoomAside()
    {
        Aboard? beside = null;
        var place = FromCaptain() ?? Block.Coordinates;
        int side = SeatingPlan.SideOf(place.X);
        foreach (var other in Block.MyRaft.Blocks)
            if (other.Coordinates == Block.Coordinates + new Vector3Int(side, 0, 0)) beside = Find(other);
        return side * SeatingPlan.FindRoomAside(place.Z, beside);
    }

    protected override void OnUpdate()
    {
        shift = shift.Nearing(Shift, Haste);
        since += Clock.Delta;
        float roll = since < RockSeconds ? Degrees * MathF.Sin(since * RocksPerSecond * MathF.Tau) * (1 - since / RockSeconds) : 0;
        Sway.LocalPosition = shift;
        Sway.LocalAngles = new(roll * .7f, 0, Shift.X < 0 ? -roll : roll);

        if (Clock.Time >= next) (next, wanted) = (Clock.Time + BetweenLooks, FindSeat());
        if (Vector2.Distance(wanted, seat) > .001f)
        {
            seat = seat.Nearing(wanted, Haste * 2);
            float height = Rafting.SeatHeight + seat.Y;
            Block.CharacterSlot.LocalPosition = new(seat.X, Rafting.DeckHeight + height, 0);
            Log.LocalPosition = new(seat.X, Rafting.DeckHeight + height / 2, 0);
            Log.LocalScale = seat.Y < .02f ? default : new(height / LogLength, LogThickness, LogThickness);
            Stool.KillTweens();
            Stool.LocalScale = default;
            isFree = false;
            return;
        }

        bool isFreeNow = Block.IsEmpty && Block.MyRaft.PlayerRaft && !IsBehindCaptain();
        if (isFree == isFreeNow) return;
        isFree = isFreeNow;
        Stool.KillTweens();
        Stool.TweenScale(isFree ? 1 : 0, PopSeconds).Ease(isFree ? Ease.OutBack : Ease.InQuad);
    }
}
