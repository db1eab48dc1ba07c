namespace Quandrel.Playtest;

/// <summary>Somebody who cannot stop: two hundred metres of ice, and the cliff holds no more than in its first thirty.</summary>
public sealed class ClimberMarathon : Playthrough
{
    private const int First = 30, All = 200, Stage = 10;

    public override async Task Play(Player player)
    {
        await ArcadeDoor.Enter(player, "Climber", "Tap when your free hand is up!");
        int most = 0;
        for (int metres = Stage; metres <= All; metres += Stage)
        {
            await IceClimber.ClimbTo(player, metres);
            int things = ArcadeDoor.CountThings();
            if (metres <= First) most = Math.Max(most, things);
            else Player.Expect(true, things < most * 1.3f, $"{things} things at {metres} m, {most} in the beginning, so it is steady");
        }

        await ArcadeDoor.Leave(player);
    }
}
