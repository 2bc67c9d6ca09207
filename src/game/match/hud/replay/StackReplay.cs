/*
 * Shows one player's hand during a replay and keeps each card in its place while it is held. Every
 * update reads the hand into main, lets UpdateStacksReplays exchange only the departed numbers in
 * vues, and then redraws the places whose card no longer matches. J1 decides which of the two
 * hands is read and which gauge fills the cards.
 */
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Hud;

/// <summary>
/// One player's hand in a replay. A card keeps its place as long as it is in the hand, whatever the order of the recording.
/// </summary>
public sealed class StackReplay(bool J1) : Component
{
    private const float taille = 0.66f, pas = 90;

    private readonly Stack[] cartes = new Stack[MesStacks.TailleMain];
    private readonly Label[] niveaux = new Label[MesStacks.TailleMain];
    /// <summary>
    /// Carried from frame to frame, as it remembers which number belongs to which place; main is
    /// rebuilt on each update.
    /// </summary>
    private readonly int[] vues = new int[MesStacks.TailleMain];
    private readonly int[] main = new int[MesStacks.TailleMain];

    public static Element Creer(bool j1)
    {
        var rangee = new StackReplay(j1);
        var element = new Element("cartes");
        for (var i = 0; i < MesStacks.TailleMain; i++)
        {
            rangee.niveaux[i] = new("", 28, "niveau") { Y = -Stack.Hauteur / 2 + 20 };
            // Centres four cards on the element, at -135, -45, 45 and 135; another hand size needs
            // another middle than 1.5.
            rangee.cartes[i] = new() { Position = new((i - 1.5f) * pas, -2), Active = false, Contents = { rangee.niveaux[i] } };
            element.Add(rangee.cartes[i]);
        }

        element.Add(rangee);
        return element;
    }

    /// <summary>Gives each place whose card has left the hand the first card of the hand that is not shown yet.</summary>
    public static void UpdateStacksReplays(Span<int> montrees, ReadOnlySpan<int> main)
    {
        foreach (ref var montree in montrees)
        {
            if (main.Contains(montree)) continue;

            // With 1, 2, 3, 4 shown and 5, 1, 2, 4 in the hand, the third place gets 5. Writing
            // through the ref matters: the next place already sees that 5 and cannot take it
            // again.
            var nouvelle = main.IndexOfAnyExcept(montrees);
            if (nouvelle >= 0) montree = main[nouvelle];
        }
    }

    protected override void OnUpdate()
    {
        // An empty place counts as -1.
        for (var i = 0; i < main.Length; i++) main[i] = Fruit(i)?.num ?? -1;
        UpdateStacksReplays(vues, main);
        PrintFruitsReplay();
    }

    private void PrintFruitsReplay()
    {
        for (var i = 0; i < cartes.Length; i++)
        {
            // A place that received -1 finds no fruit, so its old picture stays until a real card
            // comes.
            if (vues[i] != cartes[i].monStack?.StackFruit.num && Fruit(Array.IndexOf(main, vues[i])) is { } fruit) updateStack(i, fruit);
            cartes[i].Remplir(PartieController.Jauge(J1));
        }
    }

    /// <summary>
    /// A negative place comes from a failed IndexOf and means no fruit. The other hand counts its
    /// places from 1, hence the + 1.
    /// </summary>
    private ModelFruit? Fruit(int place) =>
        place < 0 ? null : J1 ? MesStacks.Main[place]?.StackFruit : MesStacks.GetStackAIAtPosCurrent(place + 1, (false, 0));

    private void updateStack(int place, ModelFruit fruit)
    {
        var carte = cartes[place];
        carte.Montrer(new(fruit));
        niveaux[place].Text = $"{Textes.PrefixeNiveau}{fruit.Level}";
        // A card replaced while it was still growing must not go on with the old tween.
        carte.KillTweens();
        carte.Scale = default;
        carte.ScaleTo(taille, 0.25f, Ease.OutBack).After(0.45f);
    }
}
