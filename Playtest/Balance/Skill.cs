namespace Quandrel.Playtest;

/// <summary>How well somebody plays.</summary>
/// <param name="Thought">Seconds that pass before he does anything but play.</param>
/// <param name="LosesEvery">One round of so many is lost; 0 for none.</param>
internal sealed record Skill(string Name, float Thought, int LosesEvery)
{
    public static readonly Skill Middling = new("middling", 2, 3), Good = new("good", .7f, 0);
}
