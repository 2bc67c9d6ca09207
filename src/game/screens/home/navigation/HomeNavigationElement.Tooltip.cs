/*
 * Creates the tip on first use and lets its text change, or the tip hide and return with the bar,
 * until CloseInfo sets infoClosed; from then on this element shows no other.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home;

// The tip over an element: given once, for three seconds.
public partial class HomeNavigationElement
{
    private InfobulleNavigation? Infobulle;
    private bool infoClosed;

    public void ShowInfoBulle(string infoText)
    {
        if (infoClosed) return;

        if (Infobulle is null) Add(Infobulle = new InfobulleNavigation().CenteredOn(Align.Top));
        DeviceStore.Settings.Set("lastInfoBoutique", ModelPrincipal.GetTimeStampDevice());
        DeviceStore.Settings.Save();
        Infobulle.SetFlechePos(ID == 0 ? -1 : ID == AbsPageHomeSprite.PageCount - 1 ? 1 : 0);
        // A new text on a tip already up starts no second timer, so it gets only what is left of
        // the three seconds.
        if (!Infobulle.isShow) SetTimeout.Add(CloseInfo, 3);
        Infobulle.text = infoText;
        Infobulle.Show();
    }

    public void CloseInfo()
    {
        if (Infobulle is null || infoClosed) return;

        infoClosed = true;
        Infobulle.Hide();
    }

    public void HideInfoVite() => Infobulle?.HideVite();

    public void ReshowInfoIfPresent() => Infobulle?.ReshowVite();
}
