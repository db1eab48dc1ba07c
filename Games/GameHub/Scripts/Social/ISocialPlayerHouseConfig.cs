namespace Quandrel.GameHub.Social;

/// <summary>How a friend's house looks.</summary>
public interface ISocialPlayerHouseConfig
{
    int StyleIndex { get; }

    /// <summary>One entry for each built room.</summary>
    IReadOnlyList<ISocialPlayerHouseRoomConfig> Rooms { get; }
}
