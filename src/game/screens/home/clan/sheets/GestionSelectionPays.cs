/*
 * Lets the player pick a country and hands its code to the callback kept in retour. A click on a
 * row and leaving the sheet both end in AssignationPays, the first with the row's code and the
 * second with null.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>The countries as the server lists them: one click chooses.</summary>
public sealed class GestionSelectionPays : Sheet<GestionSelectionPays>
{
    private const float step = 100, rowsInView = 11.4f;

    private readonly RecyclingList<Item_ListePays> list;
    /// <summary>
    /// Rows are drawn by index from this list, so Populate assigns it before calling list.Show.
    /// </summary>
    private List<ModelPays> countries = [];
    private Action<string?>? retour;

    public GestionSelectionPays() : base(Texts.ChooseCountry)
    {
        // Rows are 94 high in a step of 100, which leaves a gap of 6.
        list = new(static () => new(step - 6), (row, i) => row.Show(countries[i]), step);
        Body.Add(list.OfSize(Theme.ContentWidth, rowsInView * step));
    }

    /// <param name="after">Called with the country's code, or null when the player has chosen none.</param>
    public static void AppelSelecteurPays(Action<string?> after) => Open(sheet => sheet.retour = after);

    public static void AssignationPays(string? code)
    {
        // Without an open sheet the choice is ignored and the callback is not called.
        if (instance is not { opened: true } sheet) return;

        sheet.Close();
        sheet.retour?.Invoke(code);
    }

    protected override void Populate()
    {
        countries = ModelPays.ListePays;
        list.Show(countries.Count, Texts.NoCountries);
        list.GoTo(0);
    }

    protected override void Leave() => AssignationPays(null);
}

public sealed class Item_ListePays : Image
{
    private readonly Label NomPays = TextPresets.Brown(size: Theme.NameText).OnOneLine(Theme.ContentWidth - 64).Plain();
    /// <summary>
    /// Rewritten by Show whenever the row is reused. The click handler set in the constructor reads
    /// it at the moment of the click, so it sends the country then on display.
    /// </summary>
    private string? Iso;

    public Item_ListePays(float height) : base(Frames.CreamRow, "countries")
    {
        Fill = Fill.Sliced;
        this.OfSize(Theme.ContentWidth, height).With(NomPays.At(Align.Center, 0, 3)).WhenClicked(() => GestionSelectionPays.AssignationPays(Iso));
    }

    public void Show(ModelPays pays)
    {
        Iso = pays.ISO2;
        NomPays.Text = pays.NomPays ?? "";
    }
}
