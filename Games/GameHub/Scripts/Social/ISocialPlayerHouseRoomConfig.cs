namespace Quandrel.GameHub.Social;

/// <summary>How a room of a friend looks.</summary>
public interface ISocialPlayerHouseRoomConfig
{
    int StyleIndex { get; }
}
