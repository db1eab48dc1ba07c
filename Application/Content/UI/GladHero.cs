namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// The player's own figure on a screen, beside itself with joy, and the pet that he has chosen: what is won should make somebody happy.
/// </summary>
public static class GladHero
{
    private const float Tilt = -6, Front = 180, PetHeight = .95f;

    /// <summary>As animators: who waits until the clips of a screen have played would wait for ever.</summary>
    private static readonly StateTable Jumps = new StateTable().Add("Cheer", FigureClips.Cheer), Wags = new StateTable().Add("Happy", PetClips.Happy);

    /// <param name="place">Of his feet.</param>
    /// <param name="size">Up to the top of his head.</param>
    /// <param name="aside">Degrees by which he turns away from us.</param>
    /// <param name="does">None: he jumps for joy.</param>
    public static SceneObject Create(RectTransform place, float size, float aside = 0, Clip? does = null) =>
        Create(place, size, aside, does is null ? Jumps : new StateTable().Add(does.Name, does));

    public static SceneObject Create(RectTransform place, float size, float aside, StateTable moves)
    {
        var hero = Figure.Create(Outfit.Player);
        hero.GetInChildren<HatRack>(includeInactive: true)!.IsOnScreen = true;
        return Stand("Glad Hero", place, hero, moves, size / Figure.Height, aside);
    }

    /// <summary>Nobody, as long as no pet goes with him.</summary>
    public static SceneObject Friend(RectTransform place, float size, float aside = 0) => PlayerSkin.Current.Pet is { } pet
        ? Stand("Glad Friend", place, Pet.Create(pet), Wags, size / PetHeight, aside) : new("Nobody", place);

    /// <summary>Somebody who is glad with him; the same number always gives the same one.</summary>
    public static SceneObject Neighbour(int number, RectTransform place, float size, float aside = 0) =>
        Stand("Glad Neighbour", place, Figure.Create(Outfit.Guest(number)), Jumps, size / Figure.Height, aside);

    private static SceneObject Stand(string name, RectTransform place, SceneObject who, StateTable joy, float scale, float aside)
    {
        var view = new ModelView { Scale = scale, Angles = new(Tilt, Front + aside, 0) };
        who.Add(new Animator(joy));
        var stand = new SceneObject(name, place) { view };
        view.Show(who);
        return stand;
    }
}
