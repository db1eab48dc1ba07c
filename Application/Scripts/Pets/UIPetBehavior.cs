namespace Quandrel.Application.Pets;

using Quandrel.Application.UI.Utils;
using Quandrel.Runtime;

/// <summary>Fits a pet into a screen, where it stays in its place.</summary>
public sealed class UIPetBehavior : UIModelBehaviour
{
    /// <summary>What walks the pet about, if it can walk.</summary>
    public Component? _navMeshAgent;

    public UIPetBehavior() => _uiScale = 2;

    public override void SetupForUIWithUIScaleAndOffset()
    {
        base.SetupForUIWithUIScaleAndOffset();
        DisableNavMeshAgent();
    }

    private void DisableNavMeshAgent()
    {
        if (_navMeshAgent != null) _navMeshAgent.Enabled = false;
    }
}
