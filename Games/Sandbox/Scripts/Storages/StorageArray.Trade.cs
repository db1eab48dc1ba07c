namespace SandBox;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared;

/// <content>What passes between a storage and a player who stands beside it.</content>
public sealed partial class StorageArray
{
    private const float Pause = .06f, Patience = 1;

    private static readonly Vector3 OverHead = new(0, 2, 0);

    protected override void OnUpdate()
    {
        if (pack) return;
        if (input && DeveloperKeys.IsPressed(Key.C)) AddResource(addToCount: true, default);
        if (busy || !IsPlayerWithin(depositDistance)) return;
        if (input) DepositResources().Forget();
        else if (resources.Count > 0) GiveResources().Forget();
    }

    /// <summary>Takes what the player has of its kind, one after the other, until he walks off.</summary>
    private async Task DepositResources()
    {
        busy = true;
        while (IsPlayerWithin(depositDistance + Patience))
        {
            if (!Full() && ItemInventoryMenu.Exists(out var menu) && menu.GetBlockInvetoryButton(resourceID) is var button && button != null)
            {
                AddResource(addToCount: true, TakeFromPlayer(resourceID));
                button.DecreaseAmount(removeFromPack: false);
            }

            await Wait.Seconds(Pause, DisableToken);
        }

        busy = false;
    }

    private async Task GiveResources()
    {
        busy = true;
        while (resources.Count > 0 && IsPlayerWithin(depositDistance + Patience))
        {
            var place = resources[^1].Transform.Position;
            RemoveResource(tween: false);
            if (GameManager.Exists(out var game)) game.AddBlockToInventory(resourceID, place, Quaternion.Identity, 1);
            await Wait.Seconds(Pause, DisableToken);
        }

        busy = false;
    }

    /// <summary>Takes one thing out of the player's pack; what that does not show comes from over his head.</summary>
    internal static Vector3 TakeFromPlayer(string kind)
    {
        var place = GameManager.Exists(out var game) && game.backPack != null ? game.backPack.RemoveResourceByID(kind) : default;
        return place == default && PlayerController.Exists(out var player) ? player.Transform.Position + OverHead : place;
    }

    /// <summary>For each thing that its emitter lets fly to the player.</summary>
    private void Credit()
    {
        if (held != null && GameManager.Exists(out var game)) game.AddBlockToInventory(held.Object.Name, default, Quaternion.Identity, 1);
        if (Manager.Exists(out var purse)) purse.AddSupply(1);
    }

    private bool IsPlayerWithin(float distance) =>
        PlayerController.Exists(out var player) && Vector3.Distance(player.Transform.Position, Transform.Position) < distance;
}
