namespace Quandrel.Application.SaveNotices;

/// <summary>Tells the player when something is wrong with the save.</summary>
public interface ISaveNoticesController
{
    /// <summary>Says at the start, if it was so, that the save had to be replaced. Ends when the player has read it.</summary>
    Task TellOfRecovery(CancellationToken ct);
}
