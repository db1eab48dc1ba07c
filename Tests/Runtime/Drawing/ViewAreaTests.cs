/*
 * Checks ViewArea.Fit on single window sizes and, for heights from 480 to 2160, against
 * ViewArea.LeastWidth.
 */
namespace Quandrel.Tests.Runtime.Drawing;

using Quandrel.Runtime;
using Xunit;

public sealed class ViewAreaTests
{
    /// <summary>
    /// In the 1920 x 1080 case the width is 1080 * 3 / 4 = 810, which leaves (1920 - 810) / 2 = 555
    /// on either side.
    /// </summary>
    [Theory]
    [InlineData(540, 960, 0, 0, 540, 960)]
    [InlineData(1920, 1080, 555, 0, 810, 1080)]      // wide windows: 3:4 in the middle
    [InlineData(600, 960, 0, 0, 600, 960)]           // shapes between the two are filled
    [InlineData(450, 1200, 0, 200, 450, 800)]        // tall ones: 9:16
    public void IsTheLargestRectangleOfAnAllowedShape(int width, int height, int x, int y, int viewWidth, int viewHeight) =>
        Assert.Equal(new ViewArea(x, y, viewWidth, viewHeight), ViewArea.Fit(width, height));

    [Fact]
    public void AWindowOfTheLeastWidthShowsNoBackdrop()
    {
        for (int height = 480; height <= 2160; height++)
        {
            int width = ViewArea.LeastWidth(height);
            Assert.Equal(new ViewArea(0, 0, width, height), ViewArea.Fit(width, height));
        }
    }
}
