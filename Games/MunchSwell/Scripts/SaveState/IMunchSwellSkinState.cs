namespace Quandrel.MunchSwell.SaveState;

/// <summary>How far the player has come with one skin.</summary>
public interface IMunchSwellSkinState
{
    string ID { get; }

    /// <summary>Towards unlocking it.</summary>
    int AdsWatched { get; }

    /// <summary>0 while it is locked.</summary>
    int Level { get; }

    bool Unlocked { get; }
}
