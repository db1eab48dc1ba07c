/*
 * Waits, frame by frame, until the engine has a level index, and then adds the sea, the
 * balloonists and, if the chapter has them, a companion and passers in the sky. The index decides
 * the chapter and the sea, so nothing can be built earlier; a flag lets it happen only once.
 */
namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Brings whoever and whatever belongs to the chapter of a level, as soon as the level is set up.</summary>
public sealed class Opening : Component
{
    private const float Reach = 30, Size = 2;
    private const int Passers = 3;

    public required PileDelveEngine Engine { get; init; }

    private bool isOpen;

    protected override void OnUpdate()
    {
        if (isOpen || Engine.LevelIndex is not { } level) return;
        isOpen = true;
        Object.Add(FarBelow.Build(Engine, Skies.SeaOf(level)));
        var chapter = Chapter.Of(level);
        foreach (var friend in Balloonist.Build(Engine)) Object.Add(friend);
        if (chapter.Company is { } kind) Object.Add(Companion.Build(kind, Engine));
        if (chapter.Passer is { } passer) Object.Add(Sky(passer));
    }

    private static SceneObject Sky(MeshRecipe passer)
    {
        var sky = new SceneObject("Chapter's Passers");
        for (int i = 0; i < Passers; i++)
        {
            // Sides alternate: left, right, left. The heights are 7, 17 and 27, a third of Reach
            // apart, so a repeat after Reach leaves the same gap again.
            int side = i % 2 * 2 - 1;
            var place = new Vector3(side * (2.9f + i * 0.15f), 7 + i * Reach / Passers, 4);
            sky.Add(new SceneObject(passer.Name, place, new(0, side * -24, side * 8), Size) { passer.Drawn() });
        }

        sky.Add(DelveScene.Falling(Reach));
        return sky;
    }
}
