namespace Quandrel.Playtest;

/// <summary>Who builds wins more battles than he loses, on both fields; who stands about loses them.</summary>
public sealed class RampartRaiseContest : Contest
{
    public override IEnumerable<Claim> Claims
    {
        get
        {
            foreach (var (place, battles) in ((string, int)[])[("Atoll", 4), ("Harbour", 5)])
                for (int number = 1; number <= battles; number++)
                {
                    string battle = $"RampartRaise/{place} {number}";
                    yield return new(battle, "nobody", seed => Bastion.Decide(battle, Bastion.Wait, seed), 0, 2);
                    yield return new(battle, "a builder", seed => Bastion.Decide(battle, Bastion.Fight, seed), 7, Rounds);
                }
        }
    }
}
