/*
 * Builds six reward tiles in two rows and returns the rows for the layout and the slots for the
 * code that fills them. Each tile holds a stand for models, two currency pictures and an amount,
 * all handed to its LevelUpRewardBehaviour. A tile with a delay also gets a clip that keeps it at
 * size zero until its turn.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.LevelUpRewards;

/// <summary>The tiles that show what a level brings, in two rows of three.</summary>
public sealed record RewardSlots(SceneObject TopRow, SceneObject BottomRow, List<RewardSlot> Slots)
{
    private const int RowLength = 3;
    private const float Spacing = 20, PopDuration = 0.4f;

    /// <param name="opening">Seconds until the first tile pops up; 0 = all are there at once.</param>
    /// <param name="interval">Seconds from one to the next.</param>
    public static RewardSlots Build(float size, float opening = 0, float interval = 0)
    {
        SceneObject top = Row("Top Row", size), bottom = Row("Bottom Row", size);
        var slots = new List<RewardSlot>();
        for (int i = 0; i < 2 * RowLength; i++)
        {
            // With 1.1 and 0.3 the top row starts at 1.1, 1.4 and 1.7 and the bottom row at 2.0,
            // 2.3 and 2.6.
            slots.Add(Slot(size, opening + i * interval));
            (i < RowLength ? top : bottom).Add(slots[i].Container);
        }

        return new(top, bottom, slots);
    }

    /// <summary>
    /// The width counts one spacing for each tile, one more than lies between them, so three
    /// columns fit with room to spare.
    /// </summary>
    private static SceneObject Row(string name, float size) => new(name, RectTransform.At(Anchor.Centre, 0, 0, RowLength * (size + Spacing), size))
    {
        new GridLayout { CellSize = new(size), Spacing = new(Spacing), Columns = RowLength, RowAlign = 0.5f, FitHeight = true },
    };

    private static RewardSlot Slot(float size, float delay)
    {
        var stand = ModelStand.Create(RectTransform.At(Anchor.Centre, 0, size * 0.07f, size * 0.96f, size * 0.96f), out var models);
        models.Object.Add(new Turntable { Delay = delay });
        models.Object.Add(new WearerOfHat { Models = models, Size = 1 });
        var amount = Widgets.Text(
            RectTransform.At(Anchor.Bottom, 0, size * 0.02f, size * 0.84f, size * 0.3f), "", Theme.OnColour(size * 0.235f, Theme.Video), "Amount");
        // Amount and currency pictures start switched off, so an unfilled tile shows none of them.
        amount.SetActive(false);
        var number = amount.Require<Label>();
        // Both share the one label; switching a picture on lets its Inked give the label the
        // matching outline.
        SceneObject coins = Currency("Coin", Theme.Treat, size, number), gems = Currency("PC", Theme.Stop, size, number);
        var behaviour = new LevelUpRewardBehaviour
        {
            _itemContainer = models, _petContainer = models, _amountText = number, _softcurrencyImage = coins, _premiumCurrencyImage = gems,
        };
        var container = new SceneObject("Slot", RectTransform.At(Anchor.Centre, 0, 0, size, size))
        {
            behaviour, new SceneObject("Tile", RectTransform.Fill()) { Looks.Tile(Theme.Paper, size), coins, gems, stand, amount },
        };
        // Without a delay the tile is simply there. The clip calls a sound generator, so it needs
        // one on the container.
        if (delay > 0)
        {
            container.Add(new SoundGeneratorBehaviour());
            container.Add(new ClipPlayer(PopUp(delay)) { PlaysAtOnce = true });
        }

        // Makes a further tile of the same size and delay on request. It belongs to no row yet, so
        // the caller has to add it to one.
        return new RewardSlot { _container = container, _behaviour = behaviour, _another = () => Slot(size, delay) };
    }

    private static SceneObject Currency(string icon, in Tone tone, float size, Label amount) => new(icon, RectTransform.Fill(), active: false)
    {
        Looks.Tile(tone, size), new Inked { Label = amount, Tone = tone },
        Widgets.Icon(RectTransform.At(Anchor.Centre, 0, size * 0.12f, size * 0.72f, size * 0.72f), icon),
    };

    private static Clip PopUp(float delay)
    {
        // Clip times are shares, so the delay is made part of the length: 1.1 gives a length of
        // 1.5 and a start of 0.733. The second key holds the tile at zero until then, and the
        // largest size comes 0.55 * 0.4 = 0.22 seconds later.
        float length = delay + PopDuration, start = delay / length;
        return new Clip("Pop Up", length)
            .Scale("Tile", [(0, 0), (start, 0), (start + (1 - start) * 0.55f, 1.12f), (start + (1 - start) * 0.8f, 0.97f), (1, 1)])
            .Call<SoundGeneratorBehaviour>(start, static sounds => sounds.Play(SoundBook.Pop));
    }
}
