/// <summary>What the <see cref="Manager"/> remembers.</summary>
public sealed class GameData
{
    public int gems;
    public int supply;

    /// <summary>The names of their templates, in the order in which they were won.</summary>
    public List<string> companions = [];

    public GameData() { }

    public GameData(Manager m) => (gems, supply, companions) = (m.gems, m.supply, m.CompanionNames);
}
