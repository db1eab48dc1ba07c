/*
 * Builds the card that ObjectiveUI fills: a number, an empty Model object for the toy, and an
 * animator for the farewell. ObjectiveUI.SetUp hangs the toy under Model, and Three then copies it
 * twice, so it has to start after that.
 */
namespace Quandrel.ShapeTwin.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A paper card with a wanted toy, and how many sets of it.</summary>
public static class WantedCard
{
    /// <summary>
    /// The clip lasts .9 seconds and must end before ObjectiveUI destroys the card, 1 second after
    /// the trigger.
    /// </summary>
    private static readonly StateTable Moves = new StateTable().Add("Wanted")
        .AddTriggered("Complete", new Clip("Complete", .9f).Scale("Paper", [(0, 1), (.25f, 1.15f), (.84f, 1.08f), (1, 0)])
            .Turn("Paper", [(0, default), (.25f, new Vector3(0, 0, -6)), (.84f, new Vector3(0, 0, 4)), (1, new Vector3(0, 0, 25))]));

    public static SceneObject Build()
    {
        var count = new Label("", Theme.Plain(78));
        var model = new SceneObject("Model", new Vector3(-46, -12, 0), new(-14, 24, 0), 82) { new Three() };
        var moves = new Animator(Moves);
        return new("Objective", RectTransform.At(Anchor.Centre, 0, 0, 236, 180))
        {
            new ObjectiveUI { _countText = count, _modelParent = model, _animator = moves }, moves,
            new SceneObject("Paper", RectTransform.Fill())
            {
                Looks.Card(46), new SceneObject("Count", RectTransform.At(Anchor.Right, -20, 2, 90, 100)) { count }, model,
            },
        };
    }

    /// <summary>Puts two more behind the toy: what the card counts are threes.</summary>
    private sealed class Three : Component
    {
        /// <summary>
        /// Measured in the Model's own scale of 82: .42 is about 34 units on the card.
        /// </summary>
        private static readonly Vector3[] Behind = [new(-.42f, .4f, .6f), new(.42f, .4f, .6f)];

        protected override void OnStarted()
        {
            var toy = Object.GetInChildren<MeshRenderer>()!;
            foreach (var place in Behind)
            {
                // Mesh and material are shared with the toy. Only the X scale is taken over, so
                // the toy has to be scaled evenly.
                var another = new SceneObject("Another", place, scale: toy.Transform.LocalScale.X)
                {
                    new MeshRenderer
                    {
                        Mesh = toy.Mesh, SharedMaterial = toy.SharedMaterial, OutlineWidth = toy.OutlineWidth, OutlineColour = toy.OutlineColour
                    },
                };
                Object.Add(another);
                // SetUp gave the layer to what hung there at that time; these two come later and
                // need it themselves.
                another.SetLayer(ModelView.UiLayer);
            }
        }
    }
}
