namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What the coins are for: whoever comes to the van buys himself a cone, with up to three scoops, and holds it up.</summary>
internal sealed class Treat : Component
{
    private const int Most = 3;
    private const float FirstSeconds = .5f, EachSeconds = .3f, PopSeconds = .28f, ScoopHeight = .21f, Size = 1.7f;
    private const int NotesApart = 4;

    /// <summary>From his hand, as he sees it: before him, and beside his face.</summary>
    private static readonly Vector3 Held = new(.25f, .03f, .35f);

    private static readonly Rgba[] Flavours = [Palette.Pink, Palette.MintLight, 0xFFE08A];

    private readonly SceneObject cone = new("Cone", scale: 0) { HopMeshes.Cone.Drawn() };
    private Transform hand = null!, figure = null!;
    private int total;

    public required SomerHopPlayer Rules { get; init; }
    public required List<SceneObject> Coins { get; init; }
    public required SoundSource Notes { get; init; }

    private int Caught => Coins.Count(static coin => coin.IsMarked);

    private int Scoops => Caught == 0 ? 0 : Math.Max(1, Caught * Most / total);

    /// <summary>The bill.</summary>
    public string Words => Scoops switch
    {
        0 => "No coins, no ice cream!", 1 => $"{Caught} of {total} coins: one scoop!", 2 => $"{Caught} of {total} coins: two scoops!",
        _ => $"All {total} coins: three scoops!",
    };

    protected override void OnStarted()
    {
        total = Coins.Count;
        var slot = Object.FindDeep("Slot.R")!;
        slot.Add(cone);
        (hand, figure) = (slot.Transform, Object.FindDeep("Rig")!.Transform);
    }

    protected override void OnLateUpdate()
    {
        if (!Rules._levelCompleteUI.Object.IsActive) return;
        cone.Transform.Rotation = Quaternion.Identity;
        cone.Transform.Position = hand.Position + Vector3.Transform(Held, figure.Rotation);
        if (cone.Transform.LocalScale == Vector3.Zero) Serve();
    }

    private void Serve()
    {
        if (Scoops == 0) return;
        cone.Transform.LocalScale = new(.01f);
        cone.Transform.TweenScale(Size, PopSeconds).Ease(Ease.OutBack);
        for (int i = 0; i < Scoops; i++)
        {
            int number = i;
            var scoop = new SceneObject("Scoop", new Vector3(0, ScoopHeight * (i + .5f), 0), scale: 0) { HopMeshes.Scoop.Drawn(Flavours[i]) };
            cone.Add(scoop);
            Tweens.Sequence().Wait(FirstSeconds + i * EachSeconds).Call(() =>
            {
                Notes.TuneTo(number * NotesApart);
                Notes.Play(SoundBook.Pop2);
            }).Append(scoop.Transform.TweenScale(1 - i * .1f, PopSeconds).Ease(Ease.OutBack)).For(this);
        }
    }
}
