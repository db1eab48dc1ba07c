namespace Quandrel.Application.SaveState;

/// <summary>A change that brings others along, in the same write. They are read after it was made, so it may decide on them.</summary>
public interface ISaveStateCommandWithFollowUpCommands
{
    IEnumerable<ISaveStateCommand> FollowUpCommands { get; }
}
