namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>The home.</summary>
public sealed class Home : Playthrough
{
    protected override string Save => """
        { "SessionCount": 1, "SoftCurrency": 300, "InventoryItems": [ { "ItemId": "Sofa", "Amount": 2 }, { "ItemId": "Plant", "Amount": 1 }, { "ItemId": "Dice", "Amount": 1 } ],
          "NewInventoryItems": ["Dice"] }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.Press("Home");
        await player.Rest(1);
        await player.Picture("home-0-flight");
        await player.See("Hammer");
        await player.Rest(5);
        await player.Picture("home-1-start");
        await player.Press("Open Inventory");
        await player.Rest(1);
        await player.Picture("home-2-drawer");
        var from = Player.At(.14f, .22f);
        Input.Hands.Press(from);
        for (int i = 1; i <= 40; i++)
        {
            await Wait.NextFrame(player.End);
            Input.Hands.Move(Vector2.Lerp(from, Player.At(.5f, .55f), i / 40f));
        }

        await player.Rest(.4);
        await player.Picture("home-3-dragging");
        Input.Hands.Release();
        await player.Rest(1);
        await player.Picture("home-4-placed");
        await player.Press("Close Inventory");
        await player.Rest(1);
        var character = Scenes.Find<PlayerCharacterVisuals>()!.Transform;
        await player.Walk(character, new(-2, 0, -2), .4f);
        await player.Press("Open Inventory");
        await player.Rest(1);
        var sofa = Scenes.Find<GridItemHolder>()!.Transform;
        Vector2 At(Vector3 point) { var p = OutputCamera.Main!.WorldToScreen(CurvedWorld.Current.Bend(point)); return new(p.X, p.Y); }
        await player.Tap(At(sofa.Position + new Vector3(0, .3f, 0)));
        await player.Rest(1);
        await player.Picture("home-6-bubble");
        await player.Press(() => Scenes.Find<GridItemInfoBubbleBehaviour>()!._rotateRightButton, "turn");
        await player.Rest(.2);
        await player.Picture("home-7-turning");
        await player.Rest(1);
        await player.Drag(At(sofa.Position + new Vector3(0, .3f, 0)), At(sofa.Position + new Vector3(2, .3f, -1)), .6f);
        await player.Rest(.5);
        await player.Picture("home-8-moved");
        await player.Drag(At(sofa.Position + new Vector3(0, .3f, 0)), Player.At(.5f, .15f), .6f);
        await player.Rest(.5);
        await player.Picture("home-9-stored");
        Player.Note("save", ReadSave()["GameSaveStates"]!["home"]!.ToJsonString());
    }
}
