using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>A line of the chat that nobody wrote, on a coloured pill.</summary>
public abstract class Annonce : Abs_Chat_item
{
    private const float marge = 32;

    private readonly Label info = Typo.Brun(taille: Theme.TexteLegende).En(Palette.Blanc).SurUneLigne(Theme.LargeurPage - 2 * marge);

    protected Annonce(ModelChatClub monChat) : base(monChat, "cadres/pilule")
    {
        FondItem.Add(info.A(Align.Center, 0, 1));
        Mesurer(72);
        Presenter(() => Sujet);
    }

    /// <summary>The player whom it is about.</summary>
    protected abstract (int Numero, string? Nom) Sujet { get; }

    /// <param name="suite">What follows that player's name.</param>
    protected void Annoncer(string suite)
    {
        info.Text = $"{Typo.Colorer(Typo.SansBalises(Sujet.Nom), Palette.Accent)} {suite}";
        FondItem.Width = Math.Min(Theme.LargeurPage, info.TextWidth + 2 * marge);
    }
}
