namespace Quandrel.Application.GameUnlocking;

using Quandrel.AddressableResources;

/// <summary>Finds the authored unlock order that carries the asked label.</summary>
public sealed class GameUnlockOrderConfigProvider : AddressableResourcesProvider<GameUnlockOrderConfig, IGameUnlockOrderConfig>
{
    public static readonly string[] KEYS = ["Application/GameUnlockOrderConfig"];

    protected override IEnumerable<string> AddressableKeys => KEYS;

    protected override bool LogInvalidKeyExceptions => false;
}
