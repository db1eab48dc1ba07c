namespace Quandrel.BlasterRally;

using Quandrel.Runtime;

/// <summary>A rival sets off when the player comes by.</summary>
public sealed class ActivateNPCCollider : Component, ITriggerEnter
{
    public required BlasterRallyCharacter _npc;

    public void OnTriggerEnter(Collider other)
    {
        if (other.Object.GetInParents<BlasterRallyCharacter>() is { IsNPC: false }) _npc.Activate();
    }
}
