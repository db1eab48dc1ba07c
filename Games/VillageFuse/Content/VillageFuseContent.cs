namespace Quandrel.VillageFuse.Content;

using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>The island that is built with taps comes first; what the storm leaves of it is played on from then on.</summary>
public sealed class VillageFuseContent : Runtime.Content
{
    public const string Intro = "VillageFuse/Intro", Board = "VillageFuse/Board";

    public override void Register()
    {
        Assets.Register(
            "VillageFuse/Config", static () => new PrototypeConfig { _gameId = "villagefuse", _levelSceneNames = [Intro, Board] },
            PrototypeConfig.LABEL);
        Assets.RegisterScene(Intro, IntroScene.Build);
        Assets.RegisterScene(Board, BoardScene.Build);
    }
}
