namespace Quandrel.GameHub.House;

/// <summary>The rooms that a house can have.</summary>
public interface IHouseConfig
{
    /// <summary>A room's index is its place here.</summary>
    IReadOnlyList<IRoomConfig> Rooms { get; }
}
