/*
 * Declares a type without members, whose instances differ only by identity.
 */
namespace Engine;
internal sealed class Sheet;
