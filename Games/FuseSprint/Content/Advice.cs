/*
 * Chooses one hint when it starts. The final run is tested first, so it also wins if the track was
 * left; without a CharacterEngine the pattern falls through to the hint about blocks.
 */
namespace Quandrel.FuseSprint.Content;

using Quandrel.Art;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>Tells whoever has lost what he might do better.</summary>
internal sealed class Advice : Component
{
    protected override void OnStarted() => Object.Add(new SceneObject("Text", RectTransform.Fill())
    {
        new Label(Scenes.Find<CharacterEngine>() switch
        {
            { IsFinalRun: true } => "Too weak for the last walls.\nTake more friends along, and run through Multiplier+!",
            { HasLeftTrack: true } => "Over the edge!\nStay on the track.",
            _ => "Blocks stop runners.\nSteer to where you can shoot them down!",
        }, Theme.Floating(58, Theme.Video) with { Wrap = true }),
    });
}
