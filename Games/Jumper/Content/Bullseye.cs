namespace Quandrel.Jumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Cheers whoever lands on the flower in the middle of a back: the longer the row, the higher the note. Each tenth back is worth a cheer in any
/// case.
/// </summary>
public sealed class Bullseye : Component
{
    private const float Middle = .3f, ShownSeconds = 1, Semitones = 12;
    private const int Round = 10;
    private static readonly int[] Scale = [0, 2, 4, 7, 9, 12, 14, 16, 19];
    private static readonly Vector3 Punch = new(.35f);

    /// <summary>As we see him: petals rise round him, and cover no face.</summary>
    private static readonly Vector3 BehindHim = new(0, .9f, -1.1f);

    private int score;
    private float left;

    public required global::Jumper Jumper { get; init; }
    public required Label Words { get; init; }
    public required CanvasGroup Face { get; init; }
    public required SoundSource Source { get; init; }
    public required Template Petals { get; init; }

    /// <summary>How many landings in a row were in the middle.</summary>
    public int Row { get; private set; }

    /// <summary>And in all. Who has hit one knows what the flowers are for.</summary>
    public int Hits { get; private set; }

    protected override void OnLateUpdate()
    {
        left = MathF.Max(left - Clock.Delta, 0);
        Face.Alpha = left > 0 ? 1 : 0;
        var back = Jumper.Standing;
        if (Jumper.Score == score || back == null) return;
        score = Jumper.Score;
        if (MathF.Abs(Jumper._player.Position.Z - back.Transform.Position.Z) < Middle) Cheer(back);
        else
        {
            Row = 0;
            if (score % Round == 0) Say($"{score} hippos!", score / Round);
        }
    }

    private void Cheer(Platform back)
    {
        Hits++;
        Say(++Row > 1 ? $"Perfect! x{Row}" : "Perfect!", Row);
        back.Object.GetInChildren<HippoLook>()?.LoseFlower();
    }

    private void Say(string words, int note)
    {
        Words.Text = words;
        left = ShownSeconds;
        Face.Transform.KillTweens(complete: true);
        Face.Transform.TweenPunchScale(Punch, .35f, vibrato: 1, elasticity: .3f);
        Source.Pitch = MathF.Pow(2, Scale[Math.Min(note, Scale.Length) - 1] / Semitones);
        Source.Play(SoundBook.Star);
        Petals.Create(Jumper._player.Position + BehindHim, Quaternion.Identity);
    }
}
