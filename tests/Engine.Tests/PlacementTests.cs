/*
 * Checks where nodes end up, by comparing their centres and sizes in canvas units after resizing,
 * changing parents or laying out. The canvas has its origin in the middle with y upwards, so the
 * usual screen of 640 by 1136 has its top at 568. Near allows a distance below .01.
 */
using static Brindlex.Engine.Place;

namespace Brindlex.Engine.Tests;

public sealed class PlacementTests : HostedTests
{
    [Fact]
    public void PlacesFollowTheirEdgesWhenTheWindowChanges()
    {
        var top = World.Add(new Node { Place = At(20, 10, 100, 40) });
        var floor = World.Add(new Node { Place = FromBottom(20, 10, 100, 40), Pivot = 0 });
        var backdrop = World.Add(new Node { Bleed = true });
        Host.Resize(640, 1400);
        // The node's centre is 10 + 20 below the top edge, now at 700, and 20 + 50 from the left
        // edge at -320.
        Near((-250, 670), top.CanvasCentre);
        Near((-250, -670), floor.CanvasCentre);
        Host.Resize(1000, 568);
        // At half scale the canvas is 2000 by 1136. The place keeps its x, as if the width were
        // still 640, while the backdrop bleeds to the full width.
        Near((-250, 538), top.CanvasCentre);
        Assert.InRange(backdrop.Width, 2000, 2004);
    }

    [Fact]
    public void MovingToAnotherParentCanKeepThePlaceOnTheScreen()
    {
        var node = World
            .Add(
                new Node
                {
                    Place = Centre(100, 100, 30, 40),
                    Scale = 2,
                    Rotation = 30,
                }
            )
            .Add(new Node { Place = Fill(left: 50) });
        var middle = node.CanvasCentre;
        // The node is 50 by 100, so this is its upper right corner. Together with the centre it
        // shows that turn and size are kept too.
        var corner = node.ToCanvas((25, 50));
        node.SetParent(World.Add(new Node { Place = At(0, 0, 300, 300), Scale = .5f }), keepWorldPlacement: true);
        Near(middle, node.CanvasCentre);
        Near(corner, node.ToCanvas((25, 50)));
    }

    [Fact]
    public void NestedLayoutsFitTheirContentAndCloseUp()
    {
        var cells = Node.Make(5, _ => new Node());
        var label = new Node { Place = Centre(100, 40) };
        var rest = new Node { Flex = 1 };
        var row = new Row(10) { Place = Across(0, 50), Children = [label, rest] };
        var grid = new Grid(200, 100, spacing: 10) { FitContent = true, Children = cells };
        var column = World.Add(
            new Column(8)
            {
                Place = Across(100, 0),
                Padding = new(0, 2, 0, 0),
                FitContent = true,
                Children = [grid, row],
            }
        );
        column.LayOutNow();
        // Three cells fit across, so five take two rows, 210 high. With 2 of padding, 8 of spacing
        // and the row of 50 that makes 270. The flexible node gets 640 - 100 - 10 = 530.
        Assert.Equal((270, 530), (column.Height, rest.Width));
        Near((0, 568 - 262), cells[4].CanvasCentre);
        Near((-270, 568 - 345), label.CanvasCentre);

        // An inactive cell takes no room, nor does a destroyed one. Three cells are left in one
        // row, so the label moves up by 110.
        cells[0].Active = false;
        cells[1].Destroy();
        Host.Step();
        Near((-270, 568 - 235), label.CanvasCentre);
    }
}
