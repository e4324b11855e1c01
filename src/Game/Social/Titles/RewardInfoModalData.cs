namespace Brindlex.Social;

/// <summary>Which half of its row a title stands in.</summary>
public enum TitlePosition
{
    LeftHandSide,
    RightHandSide,
}

public readonly record struct RewardInfoModalData(
    TitleData TitleData,
    Node PointAt,
    List<Node> ObjectsToHighlight,
    TitlePosition TitlePositionInRow,
    Action? OnClose
);
