namespace Quandrel.GrillRush.Content;

using Quandrel.Runtime;
using R3;

/// <summary>Makes the ground on which everybody walks anew whenever something was bought.</summary>
public sealed class FloorKeeper : Component
{
    protected override void OnStarted()
    {
        var ground = Object.Require<WalkGround>();
        foreach (var item in Scenes.FindAll<UnlockeableItemBehaviour>(includeInactive: true))
            item.UnlockData.Subscribe(_ => ground.Refresh()).RegisterTo(DestroyToken);
    }
}
