/*
 * Numbers the sides clockwise, so that one more turns clockwise.
 */
namespace Quandrel.RailFrenzy;

public enum CellDirection
{
    Up = 0,
    Right = 1,
    Down = 2,
    Left = 3,
}
