namespace Quandrel.BargeBrawl;

using Quandrel.Runtime;

/// <summary>The root of a level: how large it is, what is to be done, and what that pays.</summary>
public sealed class LevelBehaviour : Component
{
    /// <summary>World x and z.</summary>
    public Rect LevelArea = new(0, 0, 20, 20);

    /// <summary>People to bring home.</summary>
    public int CharacterDeliveryGoal = 5;

    public int SoftCurrencyReward = 20;
    public int ExperienceReward = 20;
}
