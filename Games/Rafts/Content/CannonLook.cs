namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Free cannons lie deep in the water, and are carried by a little float; aboard they stand on the deck, and those of rivals on a keg between the
/// heads of those who would hide them. Recoil, fire, the colour of the crew, and embers that glow the more the sooner it fires.
/// </summary>
internal sealed class CannonLook : Component
{
    private const float Haste = 9, Recoil = .16f, RecoilSeconds = .45f, Fire = .6f, FireSeconds = .4f;

    /// <summary>How high the keg is on which one stands behind somebody.</summary>
    private const float OverHeads = .62f;

    /// <summary>The size of the embers on a loaded gun, how much it grows until that fires, and how it flickers.</summary>
    private const float Ember = .8f, Growth = .5f, Flicker = .15f, FlickerPace = 21;

    /// <summary>From behind somebody's head to the gap beside it, if another sits there: else it would look like his hat.</summary>
    private const float ToGap = -.5f;

    private static readonly Vector3Int OneRow = new(0, 0, 1), ToLeft = new(-1, 0, 0);

    private float rise, aside;

    public required Cannon Cannon { get; init; }
    public required Transform Lift { get; init; }
    public required Transform Barrel { get; init; }
    public required Transform Pontoon { get; init; }

    /// <summary>A keg of height 1.</summary>
    public required Transform Stand { get; init; }
    public required MeshRenderer Carriage { get; init; }
    public required SceneObject Muzzle { get; init; }

    /// <summary>On the touch hole and in the muzzle.</summary>
    public required Transform[] Embers { get; init; }
    public required Particles FuseSmoke { get; init; }

    protected override void OnCreated()
    {
        Lift.LocalPosition = new(0, Afloat, 0);
        Cannon.Fired += () =>
        {
            Kick();
            var spirits = Scenes.Find<Spirits>();
            if (spirits != null) spirits.Warn(Cannon);
        };
    }

    protected override void OnUpdate()
    {
        bool isFree = Cannon.Pickupable;
        bool isHidden = !isFree && IsBehindSomebody(default);
        rise = rise.Nearing(isHidden ? OverHeads : 0, Haste);
        aside = aside.Nearing(isHidden && IsBehindSomebody(ToLeft) ? ToGap : 0, Haste);
        var gap = Lift.Parent!.ToLocalDirection(new(aside, 0, 0));
        Lift.LocalPosition = gap with { Y = Lift.LocalPosition.Y.Nearing(isFree ? Afloat : rise - Rafting.SeatHeight, Haste) };
        Stand.LocalPosition = gap with { Y = -Rafting.SeatHeight };
        Stand.LocalScale = rise < .02f ? default : new(1, rise, 1);
        Pontoon.LocalScale = new(Pontoon.LocalScale.X.Nearing(isFree ? .9f : 0, Haste));
        if (Cannon.MyRaft is var raft && raft != null) Carriage.Colour = raft.PlayerRaft ? Palette.Red : raft.MyColor;
        float charge = Cannon._chargeMeterParent.ActiveSelf ? Cannon._chargeMeter.LocalScale.Y : 0;
        float glow = isFree ? 0 : (Ember + Growth * charge) * (1 + Flicker * MathF.Sin(Clock.Time * FlickerPace));
        foreach (var ember in Embers) ember.LocalScale = new(glow);
        FuseSmoke.IsEmitting = !isFree;
    }

    /// <param name="beside">Which of those in the row before it, from its own column.</param>
    private bool IsBehindSomebody(Vector3Int beside)
    {
        var raft = Cannon.MyRaft;
        if (raft == null || raft.PlayerRaft) return false;
        for (int own = 0; own < raft.Blocks.Count; own++)
            for (int other = 0; other < raft.Blocks.Count && raft.Blocks[own].MyCannon == Cannon; other++)
                if (raft.Blocks[other].MyCharacter != null && raft.Blocks[other].Coordinates == raft.Blocks[own].Coordinates + beside - OneRow)
                    return true;

        return false;
    }

    /// <summary>From where it floats up to the float's deck.</summary>
    private static float Afloat => -Cannon.FLOATING_HEIGHT + Rafting.DeckHeight - .04f;

    /// <summary>It goes off, and the captain who gave the sign has his arm in the air.</summary>
    private void Kick()
    {
        if (Cannon.MyRaft is var raft && raft != null && raft.Crew.Count > 0) raft.Crew[0]._animator.Trigger("Wave");
        Muzzle.Add(new SceneObject("Fire", scale: Fire / 3) { Gunnery.Flash.Airy(), new Bursting { To = Fire, Seconds = FireSeconds } });
        Barrel.CompleteTweens();
        Barrel.TweenPunchPosition(new(0, 0, -Recoil), RecoilSeconds, 2, .2f);
    }
}
