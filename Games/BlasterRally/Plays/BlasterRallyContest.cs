namespace Quandrel.Playtest;

/// <summary>Whoever goes back for the balls that he has missed wins; whoever only holds the stick up doesn't.</summary>
public sealed class BlasterRallyContest : Contest
{
    public override IEnumerable<Claim> Claims =>
    [
        new("BlasterRally", "who only pushes on", static seed => Bowler.Wins(Bowler.PushOn, seed), 0, 1),
        new("BlasterRally", "who goes back for balls", static seed => Bowler.Wins(Bowler.GoBack, seed), 9, Rounds),
    ];
}
