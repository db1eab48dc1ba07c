namespace Quandrel.Home.Grid;

using Quandrel.Utils;

/// <summary>Told of every use of a thing in the home; each handler knows which ones are its own.</summary>
public interface IItemInteractionHandler
{
    Task HandleItemInteraction(ShortGuid guid, CancellationToken ct);
}
