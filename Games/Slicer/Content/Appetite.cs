namespace Quandrel.Slicing.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>The guest's mouth: it waters at the sight of slices, snaps at each that comes, and has something to say in the end.</summary>
internal sealed class Appetite : Component
{
    private const float Rate = 20, ChewSeconds = .13f, Idle = .25f, Longing = .7f, Pant = 2.4f, ClearSeconds = .5f;
    private const int MostSteps = 12;

    private float open, sinceBite = 1;
    private int eaten;

    public required SliceManager Food { get; init; }
    public required Transform Jaw { get; init; }

    /// <summary>Held what has been served.</summary>
    public required Transform Pin { get; init; }
    public required SoundSource Source { get; init; }
    public required EndScreen End { get; init; }

    protected override void OnUpdate()
    {
        sinceBite += Clock.Delta;
        if (Food.Eaten != eaten)
        {
            (eaten, sinceBite) = (Food.Eaten, 0);
            Source.TuneTo(Math.Min(eaten, MostSteps));
            Source.Play(SoundBook.Gulp);
            Source.Play(SoundBook.Crunch, .6f);
            End._messageText.Text = eaten == 1 ? "One slice, gone in a gulp" : $"{eaten} slices, gone in a gulp";
        }

        if (Food.IsEating && Pin.LocalScale == Vector3.One) Pin.TweenScale(0, ClearSeconds);
        float wish = Food.IsEating ? 1 : Food.EatablePieces.Count > 0 ? Longing : Idle;
        if (!Food.IsEating) wish += .12f * MathF.Sin(Clock.Time * Pant);
        open = open.Nearing(sinceBite < ChewSeconds ? 0 : wish, Rate);
        Jaw.LocalAngles = new(HotSpring.JawOpen * open, 0, 0);
    }
}
