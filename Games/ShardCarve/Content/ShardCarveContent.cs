namespace Quandrel.ShardCarve.Content;

using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>The config by which the host finds the game, and its one endless town.</summary>
public sealed class ShardCarveContent : Runtime.Content
{
    private const string Town = "ShardCarve/Town";

    public override void Register()
    {
        Assets.Register("ShardCarve/Config", static () => new PrototypeConfig { _gameId = "shardcarve", _levelSceneNames = [Town] },
            PrototypeConfig.LABEL);
        Assets.RegisterScene(Town, TownScene.Build);
    }
}
