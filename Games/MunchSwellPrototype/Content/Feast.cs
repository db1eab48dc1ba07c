namespace Quandrel.MunchSwellPrototype;

using Quandrel.Art;
using Quandrel.MunchSwell;
using Quandrel.Runtime;

/// <summary>Knows how much is left of the world.</summary>
public sealed class Feast : Component
{
    private readonly SoundSource source = new();

    public required SceneObject End { get; init; }

    /// <summary>Told at the end: how many it were since he came.</summary>
    public required Label Bites { get; init; }

    public required Func<int, string> Tell { get; init; }
    public int Eaten { get; private set; }

    /// <summary>How much of the whole land is left to eat; 1 until the first bite.</summary>
    public float Left { get; private set; } = 1;

    /// <summary>How much there is in a new land.</summary>
    public required int All { get; init; }

    protected override void OnStarted()
    {
        Object.Add(source);
        foreach (var eater in Scenes.FindAll<MunchSwellCharacter>())
            eater.Ate += _ =>
            {
                Eaten++;
                if (End.ActiveSelf)
                {
                    ShowFull(eater);        // the last bites slide down later
                    return;
                }

                var left = Scenes.FindAll<Eatable>().FindAll(static food => food != null);
                Left = left.Count(static food => food.IsAlive) / (float)All;
                if (Left > 0) return;
                Bites.Text = Tell(Eaten + left.Count);      // those are on their way down his throat
                End.SetActive(true);
                eater._sizeUpParent.SetActive(false);
                ShowFull(eater);
                if (eater._animator != null) eater._animator.Trigger("Cheer");
                source.Play(SoundBook.Victory);
                eater.Get<Downpour>()?.Begin();
            };
    }

    private static void ShowFull(MunchSwellCharacter eater)
    {
        eater._levelSlider.Value = 1;
        eater._levelProgressText.Text = "Full!";
    }
}
