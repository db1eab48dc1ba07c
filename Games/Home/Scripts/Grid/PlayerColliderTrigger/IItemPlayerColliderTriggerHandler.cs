namespace Quandrel.Home.Grid.PlayerColliderTrigger;

using Quandrel.Utils;

/// <summary>Told when the player's character steps into the reach of a thing, and out of it.</summary>
public interface IItemPlayerColliderTriggerHandler
{
    Task OnTriggerEnter(ShortGuid guid, CancellationToken ct);

    Task OnTriggerExit(ShortGuid guid, CancellationToken ct);
}
