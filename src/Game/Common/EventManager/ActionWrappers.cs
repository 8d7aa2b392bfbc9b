namespace TemplateEvents;

/// A subscription's callback together with its owner.
public interface IActionWrapper
{
    object Invoker { get; set; }
}
