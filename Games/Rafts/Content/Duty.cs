namespace Quandrel.Rafts.Content;

using Quandrel.Runtime;

/// <summary>
/// Nobody aboard sits about: who has a gun beside him holds its next ball, all others paddle, and whoever is on his way aboard is glad of it. Joy and
/// fear come first.
/// </summary>
internal sealed class Duty : Component
{
    private const float BallSize = .8f, Leap = .8f;

    private bool wasLeaping;
    private float calm = float.PositiveInfinity;

    public required RaftCharacter Person { get; init; }
    public required Animator Animator { get; init; }

    /// <summary>What he holds while he loads.</summary>
    public required Transform Ball { get; init; }

    /// <summary>What he does until he has got over it; the latest counts.</summary>
    public void Feel(string move, float seconds)
    {
        Animator.Trigger(move);
        calm = Clock.Time + seconds;
    }

    protected override void OnUpdate()
    {
        var seat = Person.MyRaftBlock;
        bool isOnHisWay = seat != null && seat.MyCharacter == Person, isSeated = isOnHisWay && seat!.MyRaft.Crew.Contains(Person);
        bool isLeaping = isOnHisWay && !isSeated;
        if (isLeaping && !wasLeaping) Feel("Cheer", Leap);
        wasLeaping = isLeaping;
        if (Clock.Time >= calm)
        {
            calm = float.PositiveInfinity;
            if (isOnHisWay) Person.IdleAnimation();
        }

        bool works = isSeated && (seat!.MyRaft.PlayerRaft || seat.MyRaft.NPC), loads = works && HasGunBeside(seat!);
        Animator.Set("Loading", loads);
        Animator.Set("Paddling", works && !loads);
        Ball.LocalScale = new(Animator.StateOf() == "Loading" ? BallSize : 0);
    }

    private static bool HasGunBeside(RaftBlock seat)
    {
        var blocks = seat.MyRaft.Blocks;
        for (int i = 0; i < blocks.Count; i++)
        {
            var way = blocks[i].Coordinates - seat.Coordinates;
            if (blocks[i].MyCannon != null && Math.Abs(way.X) + Math.Abs(way.Z) == 1) return true;
        }

        return false;
    }
}
