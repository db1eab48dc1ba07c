namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>The home.</summary>
public sealed class Home : Playthrough
{
    protected override string Save => """{ "SessionCount": 1, "SoftCurrency": 300 }""";

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.Press("Home");
        await player.Rest(1);
        await player.Picture("home-0-flight");
        await player.See("Drag to move");
        await player.Rest(2);
        await player.Picture("home-1-start");
        var character = Scenes.Find<PlayerCharacterVisuals>()!.Transform;
        await player.Walk(character, new Vector3(0, 0, 1.6f), .3f);
        await player.Rest(.6);
        await player.Picture("home-2-paying");
        await player.Rest(3);
        await player.Picture("home-3-open");
    }
}
