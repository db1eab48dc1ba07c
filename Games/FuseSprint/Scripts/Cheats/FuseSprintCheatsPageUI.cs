/*
 * Wires one button to a command that adds 1000 coins to the saved game.
 */
namespace Quandrel.FuseSprint.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Application.SaveState;
using Quandrel.FuseSprint.SaveState;
using Quandrel.Runtime;

/// <summary>Gives coins, also to a game that runs.</summary>
public sealed class FuseSprintCheatsPageUI : CheatsPageUI
{
    public required Button _addCoinsButton;

    /// <summary>
    /// Call it once for a page: each call adds another handler, and each handler pays on every
    /// click.
    /// </summary>
    public void Setup(ISaveStateController saveStateController) =>
        _addCoinsButton.Clicked += () => saveStateController.ModifyState(new AddCoinsCommand(), SerializationTime.NextFrame);

    public sealed class AddCoinsCommand : FuseSprintSaveStateCommand
    {
        private const int Coins = 1000;

        /// <summary>
        /// The sum is made in long so that it cannot wrap; 2147483000 coins end at int.MaxValue.
        /// </summary>
        protected override void Change(FuseSprintData data) => data.IngameCurrency = (int)Math.Min((long)data.IngameCurrency + Coins, int.MaxValue);
    }
}
