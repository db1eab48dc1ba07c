namespace Quandrel.RampartRaise.Content;

using Quandrel.Art;

/// <summary>What a rival is known by, in words and from above.</summary>
/// <param name="Name">As in "You got the pirate!"</param>
/// <param name="WearsColour">The hat comes in the colour of his side.</param>
public sealed record Crew(string Name, MeshRecipe Hat, bool WearsColour = false)
{
    public static readonly Crew Pirate = new("pirate", Hats.Pirate, true), Viking = new("viking", Hats.Viking), Wizard = new("wizard", Hats.Wizard),
        Cook = new("cook", Hats.Chef, true), King = new("king", Hats.Crown, true), Frog = new("frog", Hats.Frog), Bunny = new("bunny", Hats.Bunny),
        Sleeper = new("sleepyhead", Hats.Nightcap, true);

    /// <summary>By the number of the side, from 1 on.</summary>
    public static readonly Crew[] Usual = [Pirate, Viking];
}
