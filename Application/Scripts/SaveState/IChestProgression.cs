namespace Quandrel.Application.SaveState;

/// <summary>A progress bar towards the next chest.</summary>
public interface IChestProgression
{
    string? Id { get; }
    int ProgressPermilles { get; }
}
