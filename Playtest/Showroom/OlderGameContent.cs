/*
 * Registers two scenes from the ready-made older parts. One is an island with the player, his
 * stick, camera and purse, a fox and a dragon of the enemy type. The other holds only the purse
 * and the wardrobe, with an Opener that shows the character screen at the start.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Everything that an older game takes ready-made: the player with stick, camera and purse, his companions, and somebody to fight.</summary>
public sealed class OlderGameContent : Content
{
    public const string Key = "Showroom/Older Game";

    private static readonly Island Land = new("Older Island", 9, 9);

    public override void Register()
    {
        Assets.RegisterScene(Key, Build);
        Assets.RegisterScene("Showroom/Older Wardrobe", static () => [OlderPurse.Build(), OlderWardrobe.Build(), new("Opener") { new Opener() }]);
    }

    private static IEnumerable<SceneObject> Build()
    {
        yield return OlderPurse.Build();
        yield return OlderPlayer.Build();
        yield return OlderPlayer.Stick();
        yield return OlderPlayer.Camera();
        yield return new SceneObject("Air") { new Mood() };
        foreach (var part in Land.Build()) yield return part;
        yield return Somebody(OlderCompanions.Of(Pets.Fox), -2);
        yield return Somebody(OlderCompanions.Of(Pets.Dragon, NPC.Type.Enemy), 5);
        foreach (var plant in Land.Growth(7, 200, static (_, _) => true)) yield return plant;
    }

    /// <summary>
    /// Both companions stand at z 2 and differ only in x, the fox at -2 and the enemy dragon at 5.
    /// </summary>
    private static SceneObject Somebody(Template template, float x)
    {
        var somebody = template.Inert;
        somebody.Transform.LocalPosition = new(x, 0, 2);
        return somebody;
    }

    private sealed class Opener : Component
    {
        /// <summary>
        /// Relies on a CharacterScreen instance being there when this starts, so the opener cannot
        /// be used alone.
        /// </summary>
        protected override void OnStarted() => CharacterScreen.Instance!.Enable();
    }
}
