namespace Brindlex.Clubs;

/// <summary>Shows one purse of the top bar above a modal, also where the clubs panel has put the bar away.</summary>
sealed class ClubPurseLift(Node modal)
{
    ObjectShower? objectShower;
    bool topBarStatusChanged;

    public void Show(string currency)
    {
        if (!TopBarPro.IsPresent || TopBarPro.GetShowableObject(currency) is not { } purse)
            return;
        objectShower?.Reset();
        objectShower = new ObjectShower(modal, new ShowableObject(purse, Interactable: false));
        objectShower.Show();
        topBarStatusChanged = !TopBarPro.IsVisible;
        if (topBarStatusChanged)
            TopBarPro.ShowBar();
    }

    public void PutBack()
    {
        if (objectShower is not { } shown)
            return;
        objectShower = null;
        if (topBarStatusChanged)
            TopBarPro.HideBar(new() { OnComplete = shown.Reset });
        else
            shown.Reset();
    }
}
