/*
 * Shows one round plate per rival with a live count of his cannons, and a tick once he is dead.
 * Row builds the plates and fills three arrays that share the index of Rivals; OnUpdate goes
 * through them by that index each frame. The list must therefore keep its length and order after
 * Row.
 */
namespace Quandrel.Rafts.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A plate for each rival captain at the top of the screen, with the number of his cannons; who has sunk is ticked off.</summary>
internal sealed class Captains : Component
{
    private const float Plate = 92, Gap = 16, Sign = 62, Digits = 46, PopSeconds = .5f;

    private SceneObject[] afloat = [], sunk = [];
    private Label[] strength = [];

    public required IReadOnlyList<Raft> Rivals { get; init; }

    public static SceneObject Row(IReadOnlyList<Raft> rivals)
    {
        var captains = new Captains { Rivals = rivals };
        // Three rivals: 3 * 108 - 16 = 308 wide, as no gap follows the last plate.
        var row = new SceneObject("Captains", RectTransform.At(Anchor.Top, 0, -44, rivals.Count * (Plate + Gap) - Gap, Plate))
        {
            captains,
        };
        (captains.afloat, captains.sunk) = (new SceneObject[rivals.Count], new SceneObject[rivals.Count]);
        captains.strength = [.. rivals.Select(static _ => new Label("", Theme.Floating(Digits, Theme.Stop)))];
        for (int i = 0; i < rivals.Count; i++)
        {
            captains.afloat[i] = Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 2, Sign, Sign), "Cannon");
            captains.sunk[i] = Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 2, Sign, Sign), "Tick");
            captains.sunk[i].SetActive(false);
            row.Add(new SceneObject(rivals[i]._name, RectTransform.At(Anchor.Left, i * (Plate + Gap), 0, Plate, Plate))
            {
                new Image { Colour = rivals[i].MyColor, Radius = Plate / 2 }, captains.afloat[i], captains.sunk[i],
                new SceneObject("Cannons", RectTransform.At(Anchor.BottomRight, Anchor.Centre, -12, 12, 60, 50)) { captains.strength[i] },
            });
        }

        return row;
    }

    protected override void OnUpdate()
    {
        for (int i = 0; i < Rivals.Count; i++)
        {
            // Stops with his death, or the number would come back over the tick.
            if (!Rivals[i].Dead) strength[i].SetNumber(Rivals[i].Cannons.Count);
            // The tick itself marks the change as done, so the plate jumps only once.
            if (!Rivals[i].Dead || sunk[i].ActiveSelf) continue;
            strength[i].Text = "";
            afloat[i].SetActive(false);
            sunk[i].SetActive(true);
            // The parent is the plate, so colour and sign jump together.
            sunk[i].Parent!.Transform.TweenPunchScale(new(.5f), PopSeconds, 2, .5f);
        }
    }
}
