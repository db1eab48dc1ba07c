namespace Quandrel.MunchSwell.Configs;

using Quandrel.MunchSwell.Level.Player;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>One look of the creature.</summary>
public interface IMunchSwellSkinConfig
{
    string ID { get; }

    Template<MunchSwellCharacterVisual> CharacterVisuals { get; }

    /// <summary>What raises the skin from this level to the next; from 0 it unlocks it. Absent at its last level.</summary>
    Option<Cost> GetCostForLevel(int level);

    /// <summary>Videos that unlock it; 0 when it is bought.</summary>
    int AdUnlockCount { get; }

    string DisplayName { get; }

    /// <summary>The same look for screens.</summary>
    Template UiCharacterVisuals { get; }
}
