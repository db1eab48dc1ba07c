/*
 * Registers the ten games in the order in which they open, under the provider's first key and the
 * variant "default"; moving a name in the list moves its turn.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.GameUnlocking;
using Quandrel.Runtime;

/// <summary>The authored unlock order.</summary>
public sealed class GameUnlockingContent : Content
{
    public override void Register() => Assets.Register(GameUnlockOrderConfigProvider.KEYS[0], static () => new GameUnlockOrderConfig
    {
        _unlockOrder =
        [
            new("PileDelve"), new("TimberFell"), new("GrillRush"), new("TitanDash"), new("HamletCraft"),
            new("FuseSprint"), new("SplashChute"), new("MunchSwell"), new("BargeBrawl"), new("CritterCare"),
        ],
    }, "default");
}
