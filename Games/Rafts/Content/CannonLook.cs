namespace Quandrel.Rafts.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Free cannons lie deep in the water, and are carried by a little float; aboard they stand on the deck. Recoil, and the colour of the crew.
/// </summary>
internal sealed class CannonLook : Component
{
    private const float Haste = 9, Recoil = .16f, RecoilSeconds = .45f;

    public required Cannon Cannon { get; init; }
    public required Transform Lift { get; init; }
    public required Transform Barrel { get; init; }
    public required Transform Pontoon { get; init; }
    public required MeshRenderer Carriage { get; init; }

    protected override void OnCreated()
    {
        Lift.LocalPosition = new(0, Afloat, 0);
        Cannon.Fired += Kick;
    }

    protected override void OnUpdate()
    {
        bool isFree = Cannon.Pickupable;
        Lift.LocalPosition = new(0, Lift.LocalPosition.Y.Nearing(isFree ? Afloat : -Rafting.SeatHeight, Haste), 0);
        Pontoon.LocalScale = new(Pontoon.LocalScale.X.Nearing(isFree ? .9f : 0, Haste));
        if (Cannon.MyRaft is var raft && raft != null) Carriage.Colour = raft.PlayerRaft ? Palette.Red : raft.MyColor;
    }

    /// <summary>From where it floats up to the float's deck.</summary>
    private static float Afloat => -Cannon.FLOATING_HEIGHT + Rafting.DeckHeight - .04f;

    private void Kick()
    {
        Barrel.CompleteTweens();
        Barrel.TweenPunchPosition(new(0, 0, -Recoil), RecoilSeconds, 2, .2f);
    }
}
