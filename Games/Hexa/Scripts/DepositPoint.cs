namespace Hexa;

using Quandrel.Runtime;

/// <summary>The player who steps here pays for the place that the cell offers.</summary>
public sealed class DepositPoint : Component, ITriggerEnter
{
    public required Cell cell;

    public void OnTriggerEnter(Collider other)
    {
        if (other.Object.Get<PlayerController>() == null) return;
        Log.Info("enter");
        cell.AskForResources();
    }
}
