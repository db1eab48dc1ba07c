namespace Quandrel.Playtest;

/// <summary>Somebody who cannot stop: a quarter of an hour on the river, and it holds no more than after its first minute.</summary>
public sealed class JumperMarathon : Playthrough
{
    private const int First = 40, All = 400;

    public override async Task Play(Player player)
    {
        await ArcadeDoor.Enter(player, "Jumper", "Hold, then let go!");
        int most = 0;
        for (int i = 1; i <= All; i++)
        {
            await PogoRider.Jump(player);
            int things = ArcadeDoor.CountThings();
            if (i <= First) most = Math.Max(most, things);
            else Player.Expect(true, things < most * 1.3f, $"{things} things after {i} backs, {most} in the beginning, so it is steady");
        }

        await ArcadeDoor.Leave(player);
    }
}
