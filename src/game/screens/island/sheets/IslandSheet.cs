using Pellomar.Game.Audio;
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Island;

/// <summary>
/// What the island's sheets share: the stock on top, since the veil hides the header; values that follow the island; and the waiting save,
/// which leaves when they close.
/// </summary>
public abstract class IslandSheet<T> : Sheet<T> where T : IslandSheet<T>, new()
{
    private readonly Counter otherCurrency;
    private readonly bool showsGems;
    private (double Chillies, int Currency, int LoadCount) shown;

    /// <param name="showsGems">Beside the chillies it counts gems, not wands.</param>
    protected IslandSheet(string title, bool showsGems = false) : base(title)
    {
        this.showsGems = showsGems;
        otherCurrency = new(showsGems ? Icons.Gem : Icons.Wand, 260);
        Body.Add(Arrange.Zone(Theme.ContentWidth, 100).With(new StockDisplay(560).At(Align.Left), otherCurrency.At(Align.Right)));
    }

    private (double Chillies, int Currency, int LoadCount) State =>
        (ModelIleAuxChampis.NBPiments, showsGems ? ModelJoueur.gem : ModelJoueur.magic_point, ModelIleAuxChampis.LoadCount);

    /// <summary>Writes what the island holds now.</summary>
    protected abstract void ShowValues();

    protected override void Populate() => Refresh();

    protected override void OnClosing() => ModelIleAuxChampis.ForceSaveIfWaiting();

    protected override void OnUpdate()
    {
        if (opened && Time.Frame % 3 == 0 && State != shown) Refresh();
    }

    protected void Refresh()
    {
        shown = State;
        otherCurrency.Value = shown.Currency;
        HeaderIleAuxChampis.UpdateInfos();
        ShowValues();
    }

    /// <summary>Ends any action. Its answer may come when the island has gone: then nobody is told.</summary>
    /// <param name="refusal">Why nothing came of it; null when there is nothing to say.</param>
    protected void EndAction(string? refusal)
    {
        if (IsDestroyed) return;

        Refresh();
        if (refusal is null) return;

        SoundManager.CallSound(_IDSon.BoutonNegatif);
        AffichageInfos.AfficheMessage(refusal);
    }
}
