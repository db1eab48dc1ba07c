/*
 * Ends the race on the screen: Show picks words and sound by whether Winner is the player, calls
 * Rest on the racers it finds and, if the player has not won, sets him down at Waiting. Winner has
 * to be set before Show runs, for without one the race counts as lost and no name is given. The
 * sound source joins the object in OnStarted.
 */
namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Who has flown home, and what is said to the others.</summary>
public sealed class Finish : Component
{
    private const float Downcast = -.02f, HopHeight = .6f, HopSeconds = .5f;

    /// <summary>The picture is taken from further away than the race.</summary>
    private const float Larger = 1.25f;

    private readonly SoundSource source = new();

    /// <summary>None as long as all are here.</summary>
    public BrickDerbyCharacter? Winner { get; set; }

    public required SceneObject Screen { get; init; }
    public required Label Text { get; init; }

    /// <summary>Below the title: who was faster.</summary>
    public required Label Faster { get; init; }

    /// <summary>Where a player who was too late sits down amid his bricks.</summary>
    public required Vector3 Waiting { get; init; }

    /// <summary>The player's figure.</summary>
    public required SceneObject Look { get; init; }

    public void Show()
    {
        bool isOwn = Winner != null && !Winner.IsNPC;
        (Text.Text, Text.Style) = isOwn ? ("Flying home!", Theme.Title(140, Theme.Treat)) : ("Too late!", Theme.Title(140, Theme.Stop));
        Faster.Text = isOwn || Winner == null ? "" : $"{Racers.Names[Winner._idIndex]} was faster";
        // Without a Rig that has a parent this step is passed over and the face stays as it is.
        if (!isOwn && Look.FindDeep("Rig") is { Parent: { } figure }) Faces.Frighten(figure, 0, Downcast);
        foreach (var racer in Scenes.FindAll<BrickDerbyCharacter>())
        {
            racer.Rest();
            if (!isOwn && !racer.IsNPC) StayBehind(racer);
        }

        Screen.SetActive(true);
        source.Play(isOwn ? SoundBook.Victory : SoundBook.Fail);
    }

    protected override void OnStarted() => Object.Add(source);

    private void StayBehind(BrickDerbyCharacter player)
    {
        // Input, physics and Efforts, which sets his arms and legs on each late update, are
        // stopped before the tweens and the sitting pose take over.
        if (player.Get<PlayerController>() is { } controller) controller.Enabled = false;
        if (player.Get<Body>() is { } body) body.IsKinematic = true;
        player.Object.Require<Efforts>().Enabled = false;
        player._blockSlot.Object.SetActive(false);
        player.Transform.TweenJump(Waiting, HopHeight, HopSeconds);
        player.Transform.TweenRotate(Vector3.UnitY * 180, HopSeconds);
        player.Transform.TweenScale(Larger, HopSeconds);
        player.Object.Find("Helmet")!.Transform.LocalPosition -= Vector3.UnitY * Racers.SitsLower;
        var look = Look.Require<CharacterVisuals>();
        look.AnimStopMove();
        look.AnimSit();
        // The scene puts Waiting one brick, .27, above the ground, so this is the ground itself;
        // his crown is counted from there, with the seated height grown by the same 1.25 as the
        // figure.
        SpiltLoad.Drop(Object.Scene!, Waiting - Vector3.UnitY * Moon.BrickHigh, Moon.BrickHigh + Racers.SeatedCrown * Larger,
            Racers.Colours[player._idIndex]);
    }
}
