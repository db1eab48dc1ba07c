/*
 * Serves an ice cream when the level is complete, with scoops according to the share of coins
 * caught. OnLateUpdate waits for the completion screen and calls Serve, which pops up the cone and
 * then its scoops one by one, each with a higher note. Words tells the same result as text. Both
 * rest on total, which is set in OnStarted, so they are to be used only after that.
 */
namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// What the coins are for: whoever comes to the van gets a cone with up to three scoops. It stands beside him, for he needs his hands.
/// </summary>
internal sealed class Treat : Component
{
    private const int Most = 3;
    private const float FirstSeconds = .5f, EachSeconds = .3f, PopSeconds = .28f, ScoopHeight = .21f, Size = 1.7f;
    private const int NotesApart = 4;

    /// <summary>Its rim, with its tip in the grass.</summary>
    private const float Rim = Finish.Height + .66f;

    /// <summary>
    /// One for each scoop from the bottom up, so there must be at least Most of them.
    /// </summary>
    private static readonly Rgba[] Flavours = [Palette.Pink, Palette.MintLight, 0xFFE08A];

    private int total;

    /// <summary>A root of the scene.</summary>
    public SceneObject Cone { get; } = new("Cone", new Vector3(0, Rim, 0), scale: 0)
    {
        HopMeshes.Cone.Drawn(), new Welcoming { Beside = new(.95f, 0) },
    };

    public required SomerHopPlayer Rules { get; init; }
    public required List<SceneObject> Coins { get; init; }
    public required SoundSource Notes { get; init; }

    private int Caught => Coins.Count(static coin => coin.IsMarked);

    /// <summary>
    /// Whole division rounds down, so three scoops take all coins: of 10, 9 give 27 / 10 = 2, and 3
    /// give 0, raised to 1. Testing for 0 first also keeps an empty list from dividing by zero.
    /// </summary>
    private int Scoops => Caught == 0 ? 0 : Math.Max(1, Caught * Most / total);

    /// <summary>The bill.</summary>
    public string Words => Scoops switch
    {
        0 => "No coins, no ice cream!", 1 => $"{Caught} of {total} coins: one scoop!", 2 => $"{Caught} of {total} coins: two scoops!",
        _ => $"All {total} coins: three scoops!",
    };

    protected override void OnStarted() => total = Coins.Count;

    protected override void OnLateUpdate()
    {
        // A scale of zero means not served yet.
        if (Rules._levelCompleteUI.Object.IsActive && Cone.Transform.LocalScale == Vector3.Zero) Serve();
    }

    private void Serve()
    {
        if (Scoops == 0) return;
        // Leaves zero at once, so that the next frame doesn't serve again.
        Cone.Transform.LocalScale = new(.01f);
        Cone.Transform.TweenScale(Size, PopSeconds).Ease(Ease.OutBack);
        for (int i = 0; i < Scoops; i++)
        {
            int number = i;
            var scoop = new SceneObject("Scoop", new Vector3(0, ScoopHeight * (i + .5f), 0), scale: 0) { HopMeshes.Scoop.Drawn(Flavours[i]) };
            Cone.Add(scoop);
            // The scoops start after .5, .8 and 1.1 seconds; each takes .28 to grow, so it is done
            // just before the next.
            Tweens.Sequence().Wait(FirstSeconds + i * EachSeconds).Call(() =>
            {
                Notes.TuneTo(number * NotesApart);
                Notes.Play(SoundBook.Pop2);
            }).Append(scoop.Transform.TweenScale(1 - i * .1f, PopSeconds).Ease(Ease.OutBack)).For(this);
        }
    }
}
