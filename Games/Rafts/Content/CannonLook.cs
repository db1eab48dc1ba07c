namespace Quandrel.Rafts.Content;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Free cannons lie deep in the water, and are carried by a little float; aboard they stand on the deck. Recoil, fire, and the colour of the crew.
/// </summary>
internal sealed class CannonLook : Component
{
    private const float Haste = 9, Recoil = .16f, RecoilSeconds = .45f, Fire = .6f, FireSeconds = .4f;

    public required Cannon Cannon { get; init; }
    public required Transform Lift { get; init; }
    public required Transform Barrel { get; init; }
    public required Transform Pontoon { get; init; }
    public required MeshRenderer Carriage { get; init; }
    public required SceneObject Muzzle { get; init; }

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

    /// <summary>It goes off, and the captain who gave the sign has his arm in the air.</summary>
    public void Kick()
    {
        if (Cannon.MyRaft is var raft && raft != null && raft.Crew.Count > 0) raft.Crew[0]._animator.Trigger("Wave");
        Muzzle.Add(new SceneObject("Fire", scale: Fire / 3) { Gunnery.Flash.Airy(), new Bursting { To = Fire, Seconds = FireSeconds } });
        Barrel.CompleteTweens();
        Barrel.TweenPunchPosition(new(0, 0, -Recoil), RecoilSeconds, 2, .2f);
    }
}
