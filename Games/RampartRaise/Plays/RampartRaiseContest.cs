namespace Quandrel.Playtest;

/// <summary>Who builds wins more battles than he loses, on both fields; who stands about loses them.</summary>
public sealed class RampartRaiseContest : Contest
{
    private const int Battles = 4;

    public override IEnumerable<Claim> Claims
    {
        get
        {
            foreach (string place in (string[])["Atoll", "Harbour"])
                for (int number = 2; number <= Battles; number++)
                {
                    string battle = $"RampartRaise/{place} {number}";
                    yield return new(battle, "nobody", seed => Bastion.Decide(battle, Bastion.Wait, seed), 0, 2);
                    yield return new(battle, "a builder", seed => Bastion.Decide(battle, Bastion.Fight, seed), 7, Rounds);
                }
        }
    }
}
