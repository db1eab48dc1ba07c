/*
 * Declares stretches of track as text, which SprintLevels strings together into levels. Each
 * course is made once by chained calls in the order they are to be met, and levels share it, so a
 * change to one shows in each level that lists it. Choice instead makes a new course at each call,
 * because its gates differ. It recognises the doubling gate by comparing delegates, which works
 * because Doubling is stored once, while Faster and Times return a new delegate each time.
 */
namespace Quandrel.FuseSprint.Content;

using static SprintGates;

/// <summary>Pieces of track of which levels are put together: friends, blocks, and both at once. The first row is met first.</summary>
internal static class SprintCourses
{
    /// <summary>
    /// Each text has six characters, one for each of SprintMeshes.Lanes. Blank rows are distance:
    /// Slalom needs its three between "###..." and "...###" so that a row can cross over.
    /// </summary>
    public static readonly Course
        Calm = new Course("Calm").Row("..oo..", "......", "..oo..").Rest(5),
        Couple = new Course("Couple").Rest(2).Row("..oo..", "......"),
        Trio = new Course("Trio").Rest().Row("..o...", "...o..", "..o..."),
        OneLeft = new Course("One Left").Rest().Row(".o....", "......", "......"),
        Wings = new Course("Wings").Rest(2).Row("oo..oo", "......"),
        Diagonal = new Course("Diagonal").Row("o.....", ".o....", "..o...", "...o..", "....o.", ".....o", "......", "......"),

        Stones = new Course("Stones").Rest(2).Row("..##..", "......"),
        Slalom = new Course("Slalom").Rest().Row("###...", "......", "......", "......", "...###", "......", "......"),
        Checkers = new Course("Checkers").Rest(2).Row("#.#.#.", "......", "......", ".#.#.#", "......", "......"),
        Funnel = new Course("Funnel").Rest(2).Row("#....#", "##..##", "......", "......"),
        Fence = new Course("Fence").Rest(4).Row("+-##-+", "......", "......", "......"),
        DoubleFence = new Course("Double Fence").Rest(4).Row("##--##", "......", "#-##-#", "......"),

        Guarded = new Course("Guarded").Rest(2).Row("..##..", "..oo..", "......", "......"),
        Corners = new Course("Corners").Rest(2).Row("##..##", "oo..oo", "......", "......"),
        Prison = new Course("Prison").Rest(3).Row("#-##-#", "oooooo", "......", "......", "......"),
        Watch = new Course("Watch").Rest(3).Row("..m...", "......", "oo.oo.", "......", "......"),
        Den = new Course("Den").Rest(3).Row(".m..m.", "......", "..oo..", "......", "......"),
        Throne = new Course("Throne").Rest(4).Row("-.mm.-", "......", ".oooo.", "......");

    /// <summary>Behind the gate that doesn't double the row somebody waits: whoever is quick gets both.</summary>
    public static Course Choice(Gate left, Gate right) =>
        new Course("Choice") { IsPlain = true, Doubles = left == Doubling || right == Doubling }.Rest().Gates(left, right).Row("......", left == Doubling ? "....o." : ".o....");
}
