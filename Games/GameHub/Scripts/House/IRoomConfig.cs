namespace Quandrel.GameHub.House;

/// <summary>What a room asks for and how long it takes to build.</summary>
public interface IRoomConfig
{
    int RequiredPlayerLevel { get; }
    int UnlockCost { get; }
    int StyleIndex { get; }
    TimeSpan UnlockDuration { get; }
}
